using Solvane.Share;

namespace Solvane.Quorin.Areas.Character.Scenes;

public enum GrowMaterialSortType
{
    [Term(Term.Character.SortMaterialAll)]
    AllMaterials,

    [Term(Term.Character.SortMaterialCharacterGrow)]
    CharacterGrow,

    [Term(Term.Character.SortMaterialSkillGrow)]
    SkillGrow,
}
