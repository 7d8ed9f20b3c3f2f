using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

public readonly record struct Stamina(int Current, int Max);

/// <param name="Current">Gained since the rank began.</param>
/// <param name="Next">Needed from its beginning to its end.</param>
public readonly record struct RankExp(long Current, long Next);

/// <summary>What both kinds of header know. The screen's choice between them is <see cref="IsEnable"/>.</summary>
public abstract class HeaderBase : CommonPart
{
    public ReactiveProperty<bool> IsEnable { get; } = new(false);

    public UserModel User => ApplicationContext.Current.User;

    public IObservable<Stamina> StaminaGauge() =>
        User.UserStatusInfo.UserAp.Ap.CombineLatest(User.UserStatusInfo.MaxAp, static (current, max) => new Stamina(current, max));

    public IObservable<RankExp> RankExpGauge() =>
        User.UserStatusInfo.ExpInRank.CombineLatest(User.UserStatusInfo.NeedExpToNextRank, static (current, next) => new RankExp(current, next));
}

/// <summary>The bar at the upper edge with the player's face and belongings.</summary>
public sealed class Header : HeaderBase
{
    public static Header Instance { get; } = new();

    protected override CommonPartEventSource ShowEventSource => CommonPartEventSource.ShowHeader;

    protected override CommonPartEventSource HideEventSource => CommonPartEventSource.HideHeader;
}

/// <summary>A smaller header for screens that need the room.</summary>
public sealed class MiniHeader : HeaderBase
{
    public static MiniHeader Instance { get; } = new();

    protected override CommonPartEventSource ShowEventSource => CommonPartEventSource.ShowMiniHeader;

    protected override CommonPartEventSource HideEventSource => CommonPartEventSource.HideMiniHeader;
}
