/*
 * Lists the material sort types in the order the sort button steps through, All being the default.
 */
using Solvane.Share;

namespace Solvane.Quorin.Areas.Character.Scenes;

public enum GrowMaterialSortType
{
    [Term(Term.Character.SortMaterialAll)]
    All,

    [Term(Term.Character.SortMaterialCharacterGrow)]
    CharacterGrow,

    [Term(Term.Character.SortMaterialSkillGrow)]
    SkillGrow,
}
