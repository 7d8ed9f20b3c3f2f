using System.Globalization;

namespace Solvane.Quorin.Areas.Battle.Components.Guild;

/// <summary>On the effect that opens a battle's last minutes.</summary>
public sealed class ClimaxRemainTimeEffect : TalmetBehaviour
{
    [Stored]
    public SpriteRenderer RemainMinutes { get; private set; } = null!;

    [Stored]
    public Sprite OneMinutesImage { get; private set; } = null!;

    [Stored]
    public Sprite TwoMinutesImage { get; private set; } = null!;
}

/// <summary>On the effect that tells for how long support skills come more often.</summary>
public sealed class SpSkillRateBoostEffect : TalmetBehaviour
{
    [Stored]
    public SpriteRenderer BoostMinutes { get; private set; } = null!;

    [Stored]
    public Sprite OneMinutesImage { get; private set; } = null!;

    [Stored]
    public Sprite TwoMinutesImage { get; private set; } = null!;
}

/// <summary>On the effect that gives TP for the last minutes.</summary>
public sealed class ClimaxHealTpEffect : TalmetBehaviour
{
    [Stored]
    public SpriteRenderer First { get; private set; } = null!;

    [Stored]
    public SpriteRenderer Second { get; private set; } = null!;

    [Stored]
    public SpriteRenderer Third { get; private set; } = null!;

    [Stored]
    public SpriteRenderer SituationImage { get; private set; } = null!;

    [Stored]
    public Sprite WinSituationImage { get; private set; } = null!;

    [Stored]
    public Sprite LoseSituationImage { get; private set; } = null!;

    /// <summary>Writes from the left, and no more than three digits.</summary>
    public void Show(int healTp, GuildBattleSituationState situation, BattleImageNumber digits)
    {
        var number = healTp.ToString(CultureInfo.InvariantCulture);
        foreach (var (i, place) in new[] { First, Second, Third }.Index())
        {
            place.Sprite = i < number.Length ? digits.GetSprite(number[i] - '0') : null;
        }

        SituationImage.Sprite = situation == GuildBattleSituationState.Winning ? WinSituationImage : LoseSituationImage;
    }
}

/// <summary>On effects that tell by how much damage has grown.</summary>
public sealed class DamageUpEffect : TalmetBehaviour
{
    [Stored]
    public SpriteRenderer OnePlace { get; private set; } = null!;

    [Stored]
    public SpriteRenderer FirstDecimalPlace { get; private set; } = null!;

    /// <summary>From 0 to 9.</summary>
    [Stored]
    public Sprite[] NumberSprites { get; private set; } = [];

    /// <summary>Cuts the rate off after its first decimal. What doesn't fit into two digits shows as 0.0.</summary>
    public void SetNumber(float rate)
    {
        // As a decimal, so that 2.3 doesn't become 2.2.
        var tenths = rate is >= 0 and < 10 ? (int)((decimal)rate * 10) : 0;
        (OnePlace.Sprite, FirstDecimalPlace.Sprite) = (NumberSprites[tenths / 10], NumberSprites[tenths % 10]);
    }
}

/// <summary>On the effect that ends a battle.</summary>
public sealed class BattleEndEffect : TalmetBehaviour
{
    [Stored]
    public SceneObject[] BlackPanels { get; private set; } = [];

    public void HiddenBlackPanel() => Array.ForEach(BlackPanels, static panel => panel.SetActive(false));
}
