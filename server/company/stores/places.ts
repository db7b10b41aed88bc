/**
 * Holds the raw material for sample stores and people: cities, states, districts, streets and
 * names. Compact texts are parsed once, as the module loads, into the lists that other modules
 * pick from by position or by dice. Their order therefore matters as much as their content.
 */
export type Region = 'Norte' | 'Nordeste' | 'Centro-Oeste' | 'Sudeste' | 'Sul';

export interface City {
  readonly name: string;
  readonly state: string;
  readonly region: Region;
  readonly areaCode: number;
  readonly isCapital: boolean;
  /**
   * How many sites the city offers. The largest has 38 and there are 42 districts, so districts
   * taken one after another do not repeat within a city.
   */
  readonly stores: number;
}

/** Where the stores of a large chain are: region, state, area code, then cities with their number of stores. */
const MAP = `
Sudeste SP 11 *São Paulo 38, Guarulhos 10, Osasco 8, Santo André 9, São Bernardo do Campo 9
Sudeste SP 19 Campinas 14, Piracicaba 6
Sudeste SP 13 Santos 8
Sudeste SP 16 Ribeirão Preto 10
Sudeste SP 15 Sorocaba 8
Sudeste RJ 21 *Rio de Janeiro 30, Niterói 8
Sudeste RJ 24 Petrópolis 4
Sudeste MG 31 *Belo Horizonte 22, Contagem 6
Sudeste MG 34 Uberlândia 9
Sudeste MG 32 Juiz de Fora 7
Sudeste ES 27 *Vitória 8, Vila Velha 6
Sul PR 41 *Curitiba 20
Sul PR 43 Londrina 9
Sul PR 44 Maringá 7
Sul SC 48 *Florianópolis 10
Sul SC 47 Joinville 8, Blumenau 7
Sul RS 51 *Porto Alegre 18, Canoas 5
Sul RS 54 Caxias do Sul 8
Nordeste BA 71 *Salvador 18
Nordeste BA 75 Feira de Santana 6
Nordeste PE 81 *Recife 16, Olinda 4
Nordeste CE 85 *Fortaleza 18
Nordeste RN 84 *Natal 8
Nordeste PB 83 *João Pessoa 8, Campina Grande 5
Nordeste AL 82 *Maceió 7
Nordeste SE 79 *Aracaju 6
Nordeste MA 98 *São Luís 7
Nordeste PI 86 *Teresina 6
Centro-Oeste DF 61 *Brasília 18
Centro-Oeste GO 62 *Goiânia 14, Anápolis 5
Centro-Oeste MT 65 *Cuiabá 7
Centro-Oeste MS 67 *Campo Grande 8
Norte AM 92 *Manaus 10
Norte PA 91 *Belém 9
Norte TO 63 *Palmas 4
Norte RO 69 *Porto Velho 4`;

/**
 * Without the trim, the line break that opens the text would give an empty first line, which the
 * pattern below cannot match.
 */
export const CITIES: readonly City[] = MAP.trim()
  .split('\n')
  .flatMap((line) => {
    // Regions may have a hyphen but no space, since a space ends the field. A line that does not
    // fit gives null, and destructuring it throws while the module loads. The region itself is
    // only cast, not checked against the type.
    const [, region, state, areaCode, cities] = /^(\S+) (\S+) (\d+) (.+)$/.exec(line)!;
    return cities.split(', ').map((city) => {
      // The star marks a capital, and the last number is split off, so names may contain spaces:
      // "*São Paulo 38" gives "*", "São Paulo" and "38". Without a star the first group is an
      // empty string, not undefined.
      const [, capital, name, stores] = /^(\*?)(.+) (\d+)$/.exec(city)!;
      return {
        name,
        state,
        region: region as Region,
        areaCode: Number(areaCode),
        isCapital: capital !== '',
        stores: Number(stores),
      };
    });
  });

/** By the states' abbreviations. */
export const STATE_NAMES: ReadonlyMap<string, string> = new Map(
  list(`
AL Alagoas, AM Amazonas, BA Bahia, CE Ceará, DF Distrito Federal, ES Espírito Santo, GO Goiás, MA Maranhão,
MG Minas Gerais, MS Mato Grosso do Sul, MT Mato Grosso, PA Pará, PB Paraíba, PE Pernambuco, PI Piauí, PR Paraná,
RJ Rio de Janeiro, RN Rio Grande do Norte, RO Rondônia, RS Rio Grande do Sul, SC Santa Catarina, SE Sergipe,
SP São Paulo, TO Tocantins`).map((entry) => [entry.slice(0, 2), entry.slice(3)]),
);

/** Found in many Brazilian cities; a city takes as many as it has stores. */
export const DISTRICTS = list(`
Jardim Paulista, Centro, Shopping Central, Boa Vista, Vila Nova, Shopping Boulevard, Santa Cecília,
Bela Vista, Jardim América, São José, Outlet da Rodovia, Shopping das Flores, Santo Antônio, Liberdade,
Vila Mariana, Shopping Norte, Jardim Botânico, Santa Mônica, Aeroporto, Mercado Municipal,
Shopping Sul, Vila Madalena, Jardim Europa, Lapa, Santana, Shopping Parque da Cidade, Praça da Matriz,
Campo Belo, São Francisco, Alto da Boa Vista, Shopping Plaza, Penha, Vila Prudente, Outlet Premium,
Jardim das Acácias, Ipiranga, Santo Amaro, Shopping Leste, Moema, Tatuapé, Estação, Cidade Nova`);

/**
 * A store's address is one of these with a house number added.
 */
export const STREETS = list(`
Avenida Brasil, Rua das Palmeiras, Avenida Sete de Setembro, Rua Quinze de Novembro,
Avenida Getúlio Vargas, Rua Dom Pedro II, Avenida Beira-Rio, Rua Marechal Deodoro,
Avenida Independência, Rua da Aurora, Avenida das Américas, Rua Tiradentes`);

/**
 * Women's and men's names must alternate, beginning with a woman's, because the parity of the
 * position also chooses the picture. Insert or remove them in pairs.
 */
export const FIRST_NAMES = list(`
Mariana, João, Letícia, Rafael, Aline, Gustavo, Priscila, Thiago, Fernanda, Diego, Juliana, Bruno,
Tatiane, Leandro, Vanessa, Eduardo, Débora, Felipe, Simone, André, Larissa, Vinícius, Patrícia,
Rodrigo, Beatriz, Luciano, Raquel, Henrique, Cíntia, Murilo, Elisângela`);

/**
 * There are 37 of these and 31 first names. Both are walked with the same index, and as the two
 * lengths share no factor, a full name returns only after 31 × 37 = 1147 people.
 */
export const LAST_NAMES = list(`
Alves, Barbosa, Cardoso, Duarte, Esteves, Ferreira, Gomes, Henriques, Lacerda, Macedo, Nascimento,
Oliveira, Pacheco, Queiroz, Ramos, Siqueira, Tavares, Vieira, Xavier, Azevedo, Bezerra, Coelho, Dias,
Fontes, Guimarães, Junqueira, Leal, Moraes, Novaes, Pires, Rezende, Sampaio, Toledo, Vasconcelos,
Brandão, Campos, Freitas`);

/**
 * Must stay a function declaration: the constants above call it while the module loads, before
 * this line is reached. Splitting on a comma and any white space lets an entry list run over
 * several lines, so no entry may contain a comma followed by a space.
 */
function list(text: string): readonly string[] {
  return text.trim().split(/,\s+/);
}
