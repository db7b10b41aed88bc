/** The terms of use in Brazilian Portuguese, paragraph for paragraph the same as the English ones. */
export const TERMS_PT_BR = `
<p><strong>Bem-vindo ao Pelomar. Estes são os termos de uso do aplicativo.</strong></p>
<p>Última atualização: 1º de dezembro de 2026</p>
<p>Leia estes termos com atenção antes de usar o Pelomar, no celular ou no computador. Você só deve continuar se concordar com tudo o que está escrito aqui. Se discordar de algum ponto, não use o serviço e procure o administrador da sua empresa.</p>
<p>O serviço é operado pela empresa Pelomar (“<strong>Pelomar</strong>” ou “<strong>nós</strong>”), pessoa jurídica de direito privado com sede no Brasil, cujos dados cadastrais completos constam do contrato firmado com a empresa para a qual você trabalha (“<strong>Contratante</strong>”). Estes termos seguem o Código Civil, o Marco Civil da Internet (Lei nº 12.965/2014) e a Lei Geral de Proteção de Dados Pessoais (Lei nº 13.709/2018, “<strong>LGPD</strong>”).</p>
<p>Podemos alterar estes termos para acompanhar mudanças do serviço ou da lei. Mudanças importantes serão anunciadas no próprio aplicativo ou por e-mail, com antecedência razoável. Se você continuar usando o serviço depois que a mudança entrar em vigor, entendemos que a aceitou. A versão atual está sempre disponível no seu perfil, com a data da última atualização.</p>
<p>O Pelomar ajuda redes de varejo a cuidar do visual e da operação das lojas. Por meio dele, a matriz envia manuais, comunicados, checklists e materiais de campanha; as lojas respondem com fotos e informações; e a matriz avalia o resultado e acompanha os indicadores.</p>
<p>Ao entrar no aplicativo com seu usuário e sua senha, você aceita estes termos e concorda com o tratamento das suas informações, como nome, e-mail, telefone, foto, loja e registros de uso, na medida necessária para prestar o serviço e cumprir a lei. A Contratante decide a finalidade desse tratamento; nós o realizamos em nome dela, com medidas técnicas e administrativas de segurança, e não comercializamos informações pessoais. Os servidores podem estar localizados fora do Brasil, sempre com as garantias previstas na legislação brasileira.</p>
<p><u>Resumo</u></p>
<p>Para facilitar a leitura, estes são os pontos mais importantes:</p>
<ol>
<li>Sua conta é pessoal. Não divida sua senha com ninguém.</li>
<li>Use o serviço apenas para o seu trabalho e envie somente conteúdo que você pode compartilhar.</li>
<li>As fotos e os textos continuam sendo de quem os criou, mas nós e a Contratante podemos utilizá-los para o funcionamento do serviço.</li>
<li>Quem contrata e paga o serviço é a Contratante. Você não paga nada para usá-lo.</li>
</ol>
<p>Este resumo não substitui o texto completo, que vale em caso de dúvida.</p>
<p><u>1. Uso dos serviços</u></p>
<p><strong>Restrições de uso.</strong> Você se compromete a usar o serviço de boa-fé e dentro da lei. É proibido:</p>
<ul>
<li>entrar na conta de outra pessoa ou se passar por ela;</li>
<li>copiar, modificar, descompilar ou tentar obter o código do aplicativo;</li>
<li>testar, contornar ou prejudicar a segurança, a estabilidade ou os limites do serviço;</li>
<li>usar robôs ou outros meios automáticos para coletar informações;</li>
<li>vender, alugar ou ceder o acesso a terceiros.</li>
</ul>
<p>Se percebermos uma dessas condutas, podemos bloquear a conta enquanto apuramos o que aconteceu. A Contratante será avisada e poderá tomar as medidas previstas nas normas internas dela. Em casos graves, a conta pode ser encerrada sem aviso prévio.</p>
<p>O bloqueio não afasta a responsabilidade civil e criminal de quem causou o dano, nem o dever de reparar integralmente os prejuízos causados a nós, à Contratante ou a terceiros.</p>
<p><strong>Uso do serviço e segurança da conta.</strong> Sua conta é criada pela Contratante, que também define o que você pode ver e fazer. Cada pessoa deve usar a própria conta, mesmo quando várias trabalham na mesma loja. Escolha uma senha difícil de adivinhar, mantenha seus dados atualizados e saia da conta ao usar um aparelho compartilhado. Você responde pelo que for feito com sua senha, e nós nunca a pedimos por telefone, mensagem ou e-mail. Em caso de perda, roubo ou suspeita de uso indevido, troque a senha e avise imediatamente o administrador da sua empresa.</p>
<p><strong>Disponibilidade e encerramento.</strong> Trabalhamos para manter o serviço no ar o tempo todo, mas ele pode parar para manutenção ou por falhas que não dependem de nós. Sempre que possível, a manutenção é feita fora do horário das lojas e anunciada antes. Podemos também mudar ou retirar funções. Seu acesso termina quando a Contratante desativar sua conta ou encerrar o contrato conosco. Depois disso, conservamos as informações apenas durante o prazo exigido pela legislação ou pelo contrato.</p>
<p><strong>Internet e aparelhos.</strong> Para usar o serviço, você precisa de um aparelho compatível e de conexão com a internet. Os custos do aparelho e do pacote de dados não são de nossa responsabilidade; como o envio de fotos e vídeos consome bastante internet, prefira uma rede Wi-Fi. Mantenha o aplicativo atualizado: versões antigas podem deixar de funcionar. Algumas funções pedem acesso à câmera, às fotos, ao microfone ou às notificações, e você pode mudar essas permissões nas configurações do aparelho.</p>
<p><u>2. Propriedade intelectual</u></p>
<p><strong>Licença concedida a você.</strong> Enquanto sua conta estiver ativa, você recebe uma licença pessoal, limitada, gratuita, não exclusiva e que não pode ser transferida, para usar o aplicativo no seu trabalho. Nenhum outro direito sobre o aplicativo é concedido.</p>
<p><strong>Licença concedida por você.</strong> Ao enviar fotos, vídeos, áudios, textos ou arquivos (“<strong>Conteúdo</strong>”), você autoriza a nós e à Contratante a armazenar, copiar, adaptar o formato e exibir esse Conteúdo dentro do serviço, inclusive em galerias, rankings e relatórios. A licença é gratuita e vale enquanto o Conteúdo estiver no serviço ou pelo prazo previsto no contrato com a Contratante. Não usamos o seu Conteúdo em publicidade sem autorização.</p>
<p><strong>Conteúdo proibido.</strong> Não envie Conteúdo que:</p>
<ul>
<li>seja ilegal ou incentive a prática de crimes;</li>
<li>seja falso ou feito para enganar;</li>
<li>ofenda, ameace ou humilhe alguém;</li>
<li>discrimine por raça, cor, origem, religião, gênero, orientação sexual, idade ou deficiência;</li>
<li>tenha nudez ou teor sexual;</li>
<li>explore ou exponha crianças e adolescentes;</li>
<li>mostre violência;</li>
<li>exponha dados pessoais de clientes ou colegas sem necessidade;</li>
<li>revele segredos comerciais de outras empresas;</li>
<li>viole direitos autorais, marcas ou direitos de imagem;</li>
<li>contenha vírus ou outro código nocivo;</li>
<li>faça propaganda política, religiosa ou de produtos alheios à Contratante.</li>
</ul>
<p>Você declara que pode compartilhar o Conteúdo que envia, que tem a autorização das pessoas que aparecem nele e que ele não viola a lei nem direitos de terceiros. Antes de fotografar, confira se não há clientes na imagem. Não revisamos tudo o que é enviado, mas podemos remover, a qualquer momento, o Conteúdo que descumprir estes termos, e informar as autoridades quando a lei exigir.</p>
<p><strong>Propriedade intelectual do Pelomar.</strong> O aplicativo, o código, o desenho das telas, os textos, a marca e o logotipo pertencem a nós ou a quem nos autorizou a usá-los e são protegidos pela legislação brasileira e por tratados internacionais. <em>Nada nestes termos transfere esses direitos a você.</em> Se você nos enviar uma sugestão, poderemos usá-la para melhorar o serviço, sem que isso gere qualquer pagamento. Os manuais, comunicados e materiais de campanha pertencem à Contratante, são confidenciais e não devem ser divulgados fora da empresa, inclusive em redes sociais.</p>
<p><strong>E-mails de divulgação.</strong> Podemos enviar e-mails com novidades, dicas e pesquisas sobre o serviço. Se não quiser receber esse tipo de mensagem, avise o nosso atendimento. Os e-mails necessários para usar o serviço, como os de troca de senha e os que trazem relatórios, continuarão sendo enviados.</p>
<p><strong>Notificações.</strong> O aplicativo envia avisos sobre novas tarefas, prazos, avaliações e mensagens. Você pode desligar essas notificações no aparelho, mas continua responsável por acompanhar as suas tarefas. Um aviso que atrasa ou não chega não muda o prazo combinado.</p>
<p><strong>Restrição de direitos.</strong> Todos os direitos que não foram concedidos expressamente nestes termos permanecem reservados a nós, à Contratante ou aos seus respectivos titulares. O encerramento da sua conta não muda isso.</p>
<p><u>3. Atendimento ao usuário</u></p>
<p>Dúvidas sobre tarefas, prazos e acessos devem ser levadas ao administrador da sua empresa. Para problemas no aplicativo, ou para exercer os seus direitos previstos na LGPD, escreva para <strong>suporte@pelomar.example</strong>, informando seu nome, sua empresa e o que aconteceu. O atendimento funciona em dias úteis, em horário comercial. Você pode solicitar, entre outros direitos, a confirmação do tratamento, uma cópia das suas informações, a correção de dados incorretos e a exclusão de dados desnecessários. Quando a decisão couber à Contratante, encaminharemos a solicitação a ela.</p>
<p><u>4. Responsabilidade</u></p>
<p>O serviço é oferecido <em>no estado em que se encontra</em>. Na medida permitida pela lei, não garantimos que ele estará livre de erros ou interrupções, nem que atenderá a todas as suas expectativas. Também não garantimos determinados resultados de vendas. Funcionalidades experimentais, quando identificadas, podem apresentar comportamento diferente do esperado.</p>
<p>Não respondemos pelo Conteúdo enviado pelos usuários, pelas orientações e avaliações feitas pela Contratante, por decisões administrativas ou disciplinares tomadas com base em indicadores e relatórios, nem por falhas de internet, equipamentos ou serviços de terceiros. Também não respondemos por atrasos causados por acontecimentos inevitáveis ou imprevisíveis, como desastres naturais, interrupções no fornecimento de energia elétrica e ataques cibernéticos em larga escala.</p>
<p>Nada nestes termos limita a responsabilidade que, por lei, não pode ser limitada. Nos demais casos, respondemos apenas pelos danos diretos que causarmos, dentro dos limites combinados no contrato com a Contratante. Lucros cessantes e outros danos indiretos não são indenizados.</p>
<p><u>5. Remuneração e pagamento</u></p>
<p><strong>Preço.</strong> O serviço é remunerado pela Contratante, de acordo com o plano escolhido por ela. O valor, a forma e a data de pagamento estão na proposta comercial ou no contrato, e podem variar com o número de lojas, de usuários e de módulos. Nenhum valor é cobrado diretamente de você.</p>
<p><strong>Mudança de plano.</strong> A Contratante pode pedir a troca de plano a qualquer momento. O novo preço e as novas funções passam a valer a partir do ciclo de cobrança seguinte, salvo combinação diferente. Na troca por um plano menor, algumas funções podem deixar de aparecer para você.</p>
<p><strong>Atraso no pagamento.</strong> Se houver atraso, podemos suspender o acesso de todos os usuários da Contratante, depois de avisá-la. O acesso volta assim que o pagamento for confirmado, e os dados são preservados durante a suspensão. Se a dívida continuar em aberto, o contrato pode ser encerrado nos prazos previstos nele.</p>
<p><strong>Reajuste.</strong> Os preços são reajustados a cada doze meses pela variação do Índice Nacional de Preços ao Consumidor Amplo (IPCA), calculado pelo IBGE, ou pelo índice oficial que vier a substituí-lo. Se a variação for negativa, o preço é mantido.</p>
<p><u>6. Disposições gerais</u></p>
<p><strong>Indenização.</strong> Você concorda em reparar os prejuízos que nós ou a Contratante tivermos, inclusive custas e honorários de advogados, em razão de:</p>
<ul>
<li>uso do serviço em desacordo com estes termos;</li>
<li>Conteúdo que você enviou;</li>
<li>violação da lei ou de direitos de terceiros;</li>
<li>uso da sua conta por outra pessoa, quando houver descuido seu com a senha.</li>
</ul>
<p>Se alguém nos cobrar por um desses motivos, avisaremos você assim que possível, para que possa se defender. Nenhum acordo será feito em seu nome sem a sua concordância.</p>
<p><strong>Direitos de terceiros.</strong> Estes termos valem entre você e nós. Eles não criam direitos para outras pessoas, além dos que estão previstos aqui para a Contratante, e não alteram o seu contrato de trabalho.</p>
<p><strong>Tolerância.</strong> Se deixarmos de exigir o cumprimento de alguma regra em um momento, isso não significa que abrimos mão dela. Podemos exigi-la depois.</p>
<p><strong>Validade das cláusulas.</strong> Se um juiz considerar inválida alguma parte destes termos, as demais continuam valendo normalmente, e a parte inválida será lida da forma mais próxima possível da sua intenção original, dentro da lei.</p>
<p><strong>Lei aplicável e foro.</strong> Estes termos são regidos pelas leis do Brasil. Fica escolhido o foro da comarca de São Paulo, no estado de São Paulo, para resolver qualquer conflito, sem prejuízo do foro que a lei garantir a você. Antes de recorrer à Justiça, procure nosso atendimento: geralmente conseguimos resolver amigavelmente.</p>
`;
