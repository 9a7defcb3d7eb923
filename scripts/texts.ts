/**
 * Lists every text that the application looks up, as a file of translations has it: `id = English`. What is only known when
 * the application runs stands as `{…}`, unless it has a name there.
 *
 *     node scripts/texts.ts [folder]
 */
import { globSync, readFileSync } from 'node:fs';
import { type NodePath, parseSync, traverse, type types } from '@babel/core';
import { kebabify } from '../src/ui/text/kebabify.ts';

export interface Text {
  /** Only its end, where a function or a table of the file hands it on. */
  id: string;
  english: string;
  /** What the translation may name. */
  values: string[];
  file: string;
}

type Expression = NodePath<types.Node | null | undefined>;

const UNKNOWN = '{…}';
const ID = /^[a-z\d]+(-[a-z\d]+)+$/;

/** The rules of a form's schema, which say in English what is wrong. */
const RULE = /\.(required|min|max|length|matches|email|typeError|test)$/;

/** The names that a lookup gives its values, by how the code has them. */
function readNames(values: Expression | undefined): Map<string, string> {
  const properties = values?.isObjectExpression() ? values.get('properties') : [];
  return new Map(
    properties.flatMap((property) =>
      property.isObjectProperty() ? [[String(property.get('value')), String(property.get('key'))]] : [],
    ),
  );
}

/** Every text that an expression can stand for. */
function readTexts(path: Expression | undefined, names = new Map<string, string>()): string[] {
  if (path?.isStringLiteral()) {
    return [path.node.value];
  }
  if (path?.isTemplateLiteral()) {
    const holes = path.get('expressions').map((hole) => {
      const name = names.get(String(hole));
      return name ? `{ $${name} }` : UNKNOWN;
    });
    return [path.node.quasis.map(({ value }, index) => `${value.cooked}${holes[index] ?? ''}`).join('')];
  }
  if (path?.isConditionalExpression()) {
    return [path.get('consequent'), path.get('alternate')].flatMap((branch) => readTexts(branch, names));
  }
  const declaration = path?.isIdentifier() ? path.scope.getBinding(path.node.name)?.path : undefined;
  if (declaration?.isVariableDeclarator() && declaration.get('id').isIdentifier()) {
    return readTexts(declaration.get('init'), names);
  }
  return [UNKNOWN];
}

function readPair(id: Expression | undefined, english: Expression | undefined, names?: Map<string, string>) {
  const englishTexts = readTexts(english, names);
  return readTexts(id)
    .filter((text) => !text.startsWith(UNKNOWN))
    .map((text, index) => ({
      id: text,
      english: englishTexts[index] ?? englishTexts[0] ?? UNKNOWN,
      values: names ? [...names.values()] : [],
    }));
}

/** What a table or a function of the file hands on to a lookup. */
function isPair(id: Expression | undefined, english: Expression | undefined): boolean {
  const isText = (text: string) => text !== UNKNOWN && !ID.test(text) && /[A-Z]/.test(text);
  return Boolean(id?.isStringLiteral() && ID.test(id.node.value) && readTexts(english).some(isText));
}

/** Amounts are no part of it. */
function getSentenceId(english: string): string {
  const words = english
    .replace(/\$[\d.]+/, '')
    .split(UNKNOWN)
    .map(kebabify);
  return `sentence-${words.join(`-${UNKNOWN}-`)}`;
}

/**
 * Every text that is looked up, and the ids of the sentences that stand anywhere. Where no translations are at hand, a
 * sentence is looked up by its own words, when it is shown.
 */
export function readTextsOf(folder = 'src'): { texts: Text[]; sentenceIds: Set<string> } {
  const sentenceIds = new Set<string>();
  const files = globSync(`${folder}/**/*.{ts,tsx}`, { exclude: (name) => name.includes('.test.') });
  const allTexts = files.flatMap((file) => {
    const texts: Text[] = [];
    const addSentence = (path: Expression) => {
      for (const text of readTexts(path)) {
        sentenceIds.add(getSentenceId(text));
      }
    };
    const add = (pairs: Omit<Text, 'file'>[]) => texts.push(...pairs.map((pair) => ({ ...pair, file })));
    const tree = parseSync(readFileSync(file, 'utf8'), {
      filename: file,
      babelrc: false,
      configFile: false,
      parserOpts: { plugins: ['typescript', 'jsx'] },
    });
    traverse(tree as types.File, {
      StringLiteral: addSentence,
      TemplateLiteral: addSentence,
      CallExpression(path) {
        const callee = String(path.get('callee'));
        const [first, second, third] = path.get('arguments');
        if (callee.endsWith('.getString') && third) {
          add(readPair(first, third, readNames(second)));
        } else if (callee === 't' || (!callee.endsWith('.test') && isPair(first, second))) {
          add(readPair(first, second, readNames(third)));
        } else if (RULE.test(callee)) {
          const sentences = path.get('arguments').flatMap((argument) => readTexts(argument));
          add(
            sentences
              .filter((text) => /^[A-Z]/.test(text))
              .map((english) => ({ id: getSentenceId(english), english, values: [] })),
          );
        }
      },
      ArrayExpression(path) {
        const [first, second] = path.get('elements');
        if (isPair(first, second)) {
          add(readPair(first, second));
        }
      },
      ObjectExpression(path) {
        const properties = path.get('properties').filter((property) => property.isObjectProperty());
        const find = (...keys: string[]) =>
          properties.find(({ node: { key } }) => key.type === 'Identifier' && keys.includes(key.name))?.get('value');
        const english = find('fallback', 'english');
        if (english) {
          add(readPair(find('id'), english));
        }
      },
    });
    return texts;
  });
  return { texts: allTexts, sentenceIds };
}

if (import.meta.main) {
  for (const { id, english, file } of readTextsOf(process.argv[2]).texts) {
    console.log(`${id} = ${english}   # ${file}`);
  }
}
