/**
 * Lists all texts that the app translates, in the format of a translation file: `id = English`. Values that are only
 * known at run time appear as `{…}`, unless they have a name.
 *
 *     node scripts/texts.ts [folder]
 */
import { globSync, readFileSync } from 'node:fs';
import { type NodePath, parseSync, traverse, type types } from '@babel/core';
import { kebabify } from '../src/ui/text/kebabify.ts';

export interface Text {
  /** Incomplete if a helper function or table in the file adds the beginning of the id. */
  id: string;
  english: string;
  /** Names of the values that a translation can contain. */
  values: string[];
  file: string;
}

type Expression = NodePath<types.Node | null | undefined>;

const UNKNOWN = '{…}';
const ID = /^[a-z\d]+(-[a-z\d]+)+$/;

/** Validation rules of a form schema, which contain their error messages in English. */
const RULE = /\.(required|min|max|length|matches|email|typeError|test)$/;

/** Returns the names of a text's variables, by the expressions that the code passes for them. */
function readNames(values: Expression | undefined): Map<string, string> {
  const properties = values?.isObjectExpression() ? values.get('properties') : [];
  return new Map(
    properties.flatMap((property) =>
      property.isObjectProperty() ? [[String(property.get('value')), String(property.get('key'))]] : [],
    ),
  );
}

/** Returns all texts that an expression can evaluate to. */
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

/** True if the two expressions are the id and the English text of a translation. */
function isPair(id: Expression | undefined, english: Expression | undefined): boolean {
  const isText = (text: string) => text !== UNKNOWN && !ID.test(text) && /[A-Z]/.test(text);
  return Boolean(id?.isStringLiteral() && ID.test(id.node.value) && readTexts(english).some(isText));
}

/** Creates an id from the English text, without amounts. */
function getSentenceId(english: string): string {
  const words = english
    .replace(/\$[\d.]+/, '')
    .split(UNKNOWN)
    .map(kebabify);
  return `sentence-${words.join(`-${UNKNOWN}-`)}`;
}

/**
 * Returns all texts with an id. Other texts, such as validation messages, are translated by an id that is derived from
 * the English text. `sentenceIds` contains the derived ids of all strings.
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
