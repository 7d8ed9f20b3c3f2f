/*
 * Keeps the player's numbers in reactive properties that others can follow, and overwrites them
 * from a UserResponse. The constructor makes the first update through UpdateByResponse, which
 * hands the points and money to UpdatePoints. It then derives NameAndRole from the current role
 * and the player's name, and starts the healing of stamina. The payment total and its date are
 * plain values, and GetMonthlyTotalPayment weighs them against the game's clock whenever it is
 * asked.
 */
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;
using Talmet.Core;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>A player's numbers: level, stamina, points and money, role and deck.</summary>
public sealed class UserStatusInfo : DisposableLogicBase
{
    /// <summary>
    /// The application's current user and its UserInfo must exist before this runs, because the
    /// name is read from there.
    /// </summary>
    public UserStatusInfo(UserResponse response)
    {
        UserAp.AddTo(LifetimeDisposables);
        // Comes before NameAndRole is built, so that its first value already carries the role from
        // the response and not a default one.
        UpdateByResponse(response);

        // Only the player's own line is ever shown.
        NameAndRole = CurrentRoleAndDeckId
            .CombineLatest(ApplicationContext.Current.User.UserInfo.Name, (current, name) => new NameAndRole(name, current.Role))
            .ToReadOnlyReactiveProperty()
            .AddTo(LifetimeDisposables);
        // Healing starts last, when the stamina from the response is in place.
        UserAp.AutoHealStart();
    }

    public ReactiveProperty<int> Level { get; } = new();

    public ReactiveProperty<long> Exp { get; } = new();

    /// <summary>Gained since the level began.</summary>
    public ReactiveProperty<long> ExpInRank { get; } = new();

    /// <summary>From the beginning of the level to its end.</summary>
    public ReactiveProperty<long> NeedExpToNextRank { get; } = new();

    public UserAp UserAp { get; } = new();

    public ReactiveProperty<int> MaxAp { get; } = new();

    public ReactiveProperty<int> JobPoint { get; } = new();

    public ReactiveProperty<long> Gil { get; } = new();

    public ReactiveProperty<long> Medal { get; } = new();

    public ReactiveProperty<long> GoisuPoint { get; } = new();

    public ReactiveProperty<long> FriendPoint { get; } = new();

    /// <summary>
    /// Role and deck share one value, so that a single assignment changes both and nobody sees a
    /// new role with the old deck.
    /// </summary>
    public ReactiveProperty<(RoleType Role, int DeckId)> CurrentRoleAndDeckId { get; } = new();

    public ReactiveProperty<int> DisplayJobId { get; } = new();

    public ReadOnlyReactiveProperty<NameAndRole> NameAndRole { get; }

    /// <summary>What was paid in the month of the last payment.</summary>
    public int LastMonthlyTotalPayment { get; private set; }

    public DateTime? LastPaymentDate { get; private set; }

    public ReactiveProperty<GuildBattleDeckIndexResponse?> GuidBattleDeck { get; } = new();

    /// <summary>Whether a guild battle may change the player's role.</summary>
    public ReactiveProperty<bool> AutoChangeRole { get; } = new();

    public ReactiveProperty<int> AdditionalSkillReserveCount { get; } = new();

    public ReactiveProperty<int> AdditionalFriendNum { get; } = new();

    public RoleType CurrentRoleType => CurrentRoleAndDeckId.Value.Role;

    public int CurrentMonthlyTotalPayment => GetMonthlyTotalPayment();

    /// <summary>
    /// The values are set one after another. Whatever runs on a change of Level still finds the old
    /// Exp here.
    /// </summary>
    public void UpdateByResponse(UserResponse response)
    {
        Level.Value = response.Level;
        Exp.Value = response.Exp;
        ExpInRank.Value = response.Exp - response.NeedExpFrom;
        NeedExpToNextRank.Value = response.NeedExpTo - response.NeedExpFrom;
        UserAp.UpdateByResponse(response.UserAp);
        MaxAp.Value = response.MaxAp;
        CurrentRoleAndDeckId.Value = (response.CurrentRoleType, response.CurrentDeckId);
        DisplayJobId.Value = response.DisplayJobId;
        // A response without points doesn't keep the old ones: the values of a new, unfilled
        // GamePointResponse replace them.
        UpdatePoints(response.FrindPoint ?? new());
        GuidBattleDeck.Value = response.GuilBattleDeckIndex;
        LastMonthlyTotalPayment = response.LastMonthlyTotalPayment;
        LastPaymentDate = response.LastPaymentDate;
        AutoChangeRole.Value = response.PermittedGuildBattleAutoChangeRole;
        AdditionalSkillReserveCount.Value = response.AdditionalSkillReserveCount;
        AdditionalFriendNum.Value = response.AdditionalFriendNum;
    }

    /// <summary>What was paid this month.</summary>
    public int GetMonthlyTotalPayment()
    {
        var now = SystemClock.Now;
        // The total counts only for the month in which it was paid. A payment in May gives 0 in
        // June, and one of last December gives 0 in January, as its year is smaller. Without any
        // payment date the answer is 0 as well.
        return LastPaymentDate is { } last && last.Month >= now.Month && last.Year >= now.Year ? LastMonthlyTotalPayment : 0;
    }

    private void UpdatePoints(GamePointResponse points)
    {
        JobPoint.Value = points.JobPoint;
        Gil.Value = points.Gil;
        Medal.Value = points.Medal;
        FriendPoint.Value = points.FrindPoint;
        GoisuPoint.Value = points.GoisuPoint;
    }
}
