namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>A style of drawn numbers: a picture for each digit from 0 to 9, then further marks. All lie on one texture.</summary>
public class BattleImageNumber : TalmetBehaviour, IStoredNotices
{
    [Stored]
    public Sprite[] NumberSprites
    {
        get;
        set => field = Sprite.OnOneTexture(value);
    } = [];

    public Sprite GetSprite(int number) => NumberSprites[number];

    void IStoredNotices.OnBeforeSave()
    {
    }

    void IStoredNotices.OnAfterLoad() => NumberSprites = NumberSprites;
}

/// <summary>The digits that count down to an enemy's skill. The last ones are large.</summary>
public class SkillCountImageNumber : BattleImageNumber
{
    [Stored]
    public Sprite LargeZero { get; set; } = null!;

    [Stored]
    public Sprite LargeOne { get; set; } = null!;

    [Stored]
    public Sprite? LargeTwo { get; set; }

    public Sprite? GetLargeSprite(int number) => number switch
    {
        0 => LargeZero,
        1 => LargeOne,
        _ => null,
    };
}

/// <summary>One digit of a skill count.</summary>
public class SkillCountImage : TalmetBehaviour
{
    [Stored]
    public SpriteRenderer TargetSprite { get; set; } = null!;

    /// <summary>What the units carry behind the whole number.</summary>
    [Stored]
    public Transform Clock { get; set; } = null!;
}
