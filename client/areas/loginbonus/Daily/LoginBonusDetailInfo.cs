using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>A page of the daily bonus: a reward among those of its week.</summary>
public sealed class LoginBonusDetailInfo
{
    public required int BonusId { get; init; }

    public required int PageNo { get; init; }

    /// <summary>Where the page's reward stands in <see cref="PageItems"/>.</summary>
    public required int Order { get; init; }

    /// <summary>How often the player has come to the page.</summary>
    public required int NumberOfLaps { get; init; }

    /// <summary>By their order.</summary>
    public required IReadOnlyDictionary<int, ISolvaneObject> PageItems { get; init; }

    public required string Title { get; init; }

    /// <summary>Whether the reward is a special one, for an event for example.</summary>
    public bool IsSpecial { get; init; }

    /// <summary>Whether the page shows what comes next.</summary>
    public bool IsNext { get; init; }

    /// <summary>Whether it shows other rewards than the page before it.</summary>
    public bool IsItemListRemake { get; init; } = true;

    /// <summary>Whether the week begins anew.</summary>
    public bool IsCurrentPageLoop { get; init; }

    /// <summary>What the guide says, with a place for the reward.</summary>
    public required string NaviMessageFormat { get; init; }

    /// <summary>Pages with guests have a background of their own.</summary>
    public Sprite? BackGroundImage { get; init; }

    public Sprite? HeaderImage { get; init; }

    /// <summary>The guest who speaks in place of the guide.</summary>
    public string? NaviCharaName { get; init; }

    public string? NaviCharaSpine { get; init; }

    public ISolvaneObject Item => PageItems[Order];

    public string NaviMessage => string.Format(NaviMessageFormat, Item.NameWithNumText);

    /// <summary>Lets the guide say something about the reward.</summary>
    public void SetNaviMessages() => ApplicationContext.Current.NaviCharaCamp.SetNaviCharaCampMessages(
        NaviCharaCampMessageCategory.None, [new() { MessageText = NaviMessage, Times = 1, WaitSecond = 60 }], ignoreIsLeaved: false, forceEnterMessage: null);

    public bool IsCollabo() => BackGroundImage is not null && HeaderImage is not null && NaviCharaSpine is not null && NaviCharaName is not null;
}
