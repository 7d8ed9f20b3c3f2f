using Solvane.Share;

namespace Solvane.Quorin.Areas.Character.Scripts;

public enum CharacterThumbnailShadowType
{
    None,
    Gray,
    Black,
}

/// <summary>Why a character shouldn't be chosen.</summary>
public enum CharacterSelectImproperIconType
{
    None,

    [Label("等級已滿")]
    LvMax,

    [Label("技能已滿")]
    SkillLvMax,

    [Label("等級不足")]
    LvShortage,

    [Label("無法進化")]
    NoEvolution,

    [Label("位置不符")]
    DeckSlotLimit,

    [Label("材料不足")]
    MaterialShortage,
}

/// <summary>What a tap would do to a position of a deck.</summary>
public enum DeckCharacterEditModeType
{
    None,
    Add,
    Change,
    Remove,
    Improper,
}
