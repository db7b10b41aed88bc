/** The terms of use in English, paragraph for paragraph the same as the Brazilian Portuguese ones. */
export const TERMS_EN = `
<p><strong>Welcome to Pelomar. These are the terms of use of the application.</strong></p>
<p>Last updated: December 1, 2026</p>
<p>Please read these terms carefully before you use Pelomar, on a phone or on a computer. Continue only if you agree with everything that is written here. If you disagree with any point, do not use the service and talk to your company's administrator.</p>
<p>The service is operated by the company Pelomar (“<strong>Pelomar</strong>” or “<strong>we</strong>”), a private legal entity with its seat in Brazil, whose full registration details are stated in the contract signed with the company that you work for (the “<strong>Customer</strong>”). These terms follow the Brazilian Civil Code, the Internet Civil Framework (Law 12,965/2014) and the General Personal Data Protection Law (Law 13,709/2018, the “<strong>LGPD</strong>”).</p>
<p>We may change these terms to keep up with changes in the service or in the law. Important changes will be announced in the application itself or by e-mail, reasonably in advance. If you continue to use the service after a change has taken effect, we understand that you have accepted it. The current version is always available in your profile, with the date of the last update.</p>
<p>Pelomar helps retail chains look after the appearance and the operation of their stores. Through it, head office sends manuals, announcements, checklists and campaign materials; stores answer with photos and information; and head office evaluates the result and follows the indicators.</p>
<p>By signing in to the application with your user name and your password, you accept these terms and agree to the processing of your information, such as name, e-mail, phone number, photo, store and records of use, as far as this is necessary to provide the service and to comply with the law. The Customer decides on the purpose of this processing; we carry it out on the Customer's behalf, with technical and administrative security measures, and we do not sell personal information. The servers may be located outside Brazil, always with the guarantees that Brazilian law requires.</p>
<p><u>Summary</u></p>
<p>To make reading easier, these are the most important points:</p>
<ol>
<li>Your account is personal. Do not share your password with anyone.</li>
<li>Use the service only for your work, and send only content that you are allowed to share.</li>
<li>Photos and texts still belong to whoever created them, but we and the Customer may use them to make the service work.</li>
<li>The Customer orders the service and pays for it. You pay nothing to use it.</li>
</ol>
<p>This summary does not replace the full text, which prevails in case of doubt.</p>
<p><u>1. Use of the services</u></p>
<p><strong>Restrictions on use.</strong> You undertake to use the service in good faith and within the law. You must not:</p>
<ul>
<li>enter another person's account or pretend to be that person;</li>
<li>copy, modify, decompile or try to obtain the code of the application;</li>
<li>test, bypass or harm the security, the stability or the limits of the service;</li>
<li>use robots or other automatic means to collect information;</li>
<li>sell, rent out or hand over your access to others.</li>
</ul>
<p>If we notice any of this conduct, we may block the account while we find out what happened. The Customer will be informed and may take the measures that its internal rules provide for. In serious cases, the account may be closed without prior notice.</p>
<p>Blocking an account does not remove the civil and criminal liability of whoever caused the damage, nor the duty to make good in full the losses caused to us, to the Customer or to third parties.</p>
<p><strong>Use of the service and account security.</strong> Your account is created by the Customer, who also decides what you can see and do. Each person must use their own account, even when several people work in the same store. Choose a password that is hard to guess, keep your details up to date and sign out when you use a shared device. You are responsible for what is done with your password, and we never ask for it by phone, message or e-mail. In case of loss, theft or suspected misuse, change the password and inform your company's administrator immediately.</p>
<p><strong>Availability and termination.</strong> We work to keep the service running at all times, but it may stop for maintenance or because of failures beyond our control. Whenever possible, maintenance is done outside store hours and announced beforehand. We may also change or remove features. Your access ends when the Customer deactivates your account or ends its contract with us. After that, we keep information only for as long as the law or the contract requires.</p>
<p><strong>Internet and devices.</strong> To use the service, you need a compatible device and an internet connection. The costs of the device and of the data plan are not our responsibility; since sending photos and videos uses a lot of data, prefer a Wi-Fi network. Keep the application up to date: old versions may stop working. Some features ask for access to the camera, the photos, the microphone or the notifications, and you can change these permissions in the settings of your device.</p>
<p><u>2. Intellectual property</u></p>
<p><strong>License granted to you.</strong> While your account is active, you receive a personal, limited, free, non-exclusive and non-transferable license to use the application in your work. No other right to the application is granted.</p>
<p><strong>License granted by you.</strong> When you send photos, videos, audio, texts or files (“<strong>Content</strong>”), you authorize us and the Customer to store this Content, to copy it, to adapt its format and to show it within the service, including in galleries, rankings and reports. The license is free of charge and lasts as long as the Content is in the service or for the period stated in the contract with the Customer. We do not use your Content in advertising without permission.</p>
<p><strong>Prohibited content.</strong> Do not send Content that:</p>
<ul>
<li>is illegal or encourages crime;</li>
<li>is false or made to deceive;</li>
<li>insults, threatens or humiliates anyone;</li>
<li>discriminates by race, color, origin, religion, gender, sexual orientation, age or disability;</li>
<li>contains nudity or is sexual in nature;</li>
<li>exploits or exposes children and teenagers;</li>
<li>shows violence;</li>
<li>exposes personal data of customers or colleagues without need;</li>
<li>reveals trade secrets of other companies;</li>
<li>infringes copyright, trademarks or image rights;</li>
<li>contains viruses or other harmful code;</li>
<li>advertises politics, religion or products that are not the Customer's.</li>
</ul>
<p>You declare that you are allowed to share the Content that you send, that you have the permission of the people who appear in it and that it breaks neither the law nor the rights of third parties. Before you take a photo, check that there are no shoppers in the picture. We do not review everything that is sent, but we may at any time remove Content that breaks these terms, and inform the authorities when the law requires it.</p>
<p><strong>Pelomar's intellectual property.</strong> The application, the code, the design of the screens, the texts, the brand and the logo belong to us or to those who have authorized us to use them, and are protected by Brazilian law and international treaties. <em>Nothing in these terms transfers these rights to you.</em> If you send us a suggestion, we may use it to improve the service without any payment being due. Manuals, announcements and campaign materials belong to the Customer, are confidential and must not be disclosed outside the company, social networks included.</p>
<p><strong>E-mail marketing.</strong> We may send e-mails with news, tips and surveys about the service. If you do not want to receive this kind of message, tell our support team. E-mails that are needed to use the service, such as those for changing a password and those that bring reports, will still be sent.</p>
<p><strong>Notifications.</strong> The application sends notices about new tasks, deadlines, evaluations and messages. You can turn these notifications off on your device, but you remain responsible for following your tasks. A notice that arrives late or not at all does not change the agreed deadline.</p>
<p><strong>Restriction of rights.</strong> All rights that are not expressly granted in these terms remain reserved to us, to the Customer or to their respective owners. Closing your account does not change this.</p>
<p><u>3. User support</u></p>
<p>Questions about tasks, deadlines and access should be taken to your company's administrator. For problems in the application, or to exercise your rights under the LGPD, write to <strong>suporte@pelomar.example</strong>, stating your name, your company and what happened. Support is available on working days, during business hours. You may request, among other rights, confirmation of the processing, a copy of your information, the correction of incorrect data and the deletion of unnecessary data. When the decision is the Customer's, we will forward the request.</p>
<p><u>4. Liability</u></p>
<p>The service is offered <em>as is</em>. As far as the law allows, we do not warrant that it will be free of errors or interruptions, nor that it will meet all your expectations. Neither do we warrant any particular sales results. Experimental features, marked as such, may behave differently from what you expect.</p>
<p>We are not liable for Content sent by users, for instructions and evaluations given by the Customer, for administrative or disciplinary decisions based on indicators and reports, nor for failures of the internet, of equipment or of third-party services. Nor are we liable for delays caused by unavoidable or unforeseeable events, such as natural disasters, power cuts and large-scale cyberattacks.</p>
<p>Nothing in these terms limits liability that by law cannot be limited. In all other cases, we are liable only for direct damage that we cause, within the limits agreed in the contract with the Customer. Lost profits and other indirect damage are not compensated.</p>
<p><u>5. Remuneration and payment</u></p>
<p><strong>Price.</strong> The service is paid for by the Customer, according to the plan that it has chosen. The amount, the method and the date of payment are stated in the commercial proposal or in the contract, and may vary with the number of stores, users and modules. Nothing is charged to you directly.</p>
<p><strong>Change of plan.</strong> The Customer may ask for a change of plan at any time. The new price and the new features apply from the following billing cycle, unless agreed otherwise. After a change to a smaller plan, some features may no longer be shown to you.</p>
<p><strong>Late payment.</strong> If payment is late, we may suspend the access of all the Customer's users after giving notice to the Customer. Access returns as soon as payment is confirmed, and data is preserved during the suspension. If the debt remains unpaid, the contract may be ended within the periods that it provides for.</p>
<p><strong>Adjustment.</strong> Prices are adjusted every twelve months by the change in the Broad National Consumer Price Index (IPCA), calculated by the Brazilian statistics office (IBGE), or by the official index that replaces it. If the change is negative, the price stays the same.</p>
<p><u>6. General terms</u></p>
<p><strong>Indemnification.</strong> You agree to make good the losses that we or the Customer suffer, including court costs and lawyers' fees, because of:</p>
<ul>
<li>use of the service against these terms;</li>
<li>Content that you sent;</li>
<li>a breach of the law or of the rights of third parties;</li>
<li>use of your account by another person, when you were careless with your password.</li>
</ul>
<p>If anyone makes a claim against us for one of these reasons, we will tell you as soon as possible so that you can defend yourself. No settlement will be made in your name without your agreement.</p>
<p><strong>Rights of others.</strong> These terms apply between you and us. They create no rights for other people, beyond those provided here for the Customer, and they do not change your employment contract.</p>
<p><strong>No waiver.</strong> If at some moment we do not insist that a rule be followed, this does not mean that we give it up. We may insist on it later.</p>
<p><strong>Severability.</strong> If a judge finds any part of these terms invalid, the rest remains in force as usual, and the invalid part will be read as closely as possible to its original intention, within the law.</p>
<p><strong>Governing law and forum.</strong> These terms are governed by the laws of Brazil. The courts of São Paulo, in the state of São Paulo, are chosen to settle any conflict, without prejudice to the forum that the law guarantees to you. Before going to court, contact our support team: we can usually settle matters amicably.</p>
`;
