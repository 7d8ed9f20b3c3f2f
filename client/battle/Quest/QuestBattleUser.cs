/*
 * Holds the player's role, continue offer and tips for one quest battle, and the auto and speed
 * choices that outlive it in the preference store. The constructor fills the per-battle part from
 * the server's response; GradeUpMasterPlayer and TakeOver later update it in place. The two
 * choices are static, so the starters can read them while they build requests, before this object
 * exists.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.Share.HubResponses.Battle.Quest;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>What is the user's own in a quest battle, and the choices that they take from one to the next.</summary>
public sealed class QuestBattleUser : BattleLogic
{
    /// <summary>
    /// Both texts are storage keys: changing even their spelling would leave saved choices unread
    /// and bring back the defaults.
    /// </summary>
    public const string AutoPlaySettigKey = "Solvane.Quorin.Logics.Battle.Quest.QuestBattleUser.IsAuto";
    public const string BattleSpeedTypeSettigKey = "Solvane.Quorin.Logics.Battle.Quest.QuestBattleUser.SpeedType";

    private readonly ReactiveProperty<QuestBattleRole> role;

    public QuestBattleUser(QuestBattleUserResponse response, QuestBattleField field, IContinueService continueService)
    {
        role = new(response.QuestBattleRole);
        Continue = Own(new Continue(response, field, continueService));
        Tips = response.TipsResponse is { } tips ? new BattleTips(tips) : null;
    }

    public static bool IsAuto
    {
        get => PreferenceStoreEx.GetBool(AutoPlaySettigKey, false);
        set => PreferenceStoreEx.SetBool(AutoPlaySettigKey, value);
    }

    public static BattleSpeedType BattleSpeedType
    {
        get => PreferenceStoreEx.GetEnum(BattleSpeedTypeSettigKey, BattleSpeedType.x2);
        set => PreferenceStoreEx.SetEnum(BattleSpeedTypeSettigKey, value);
    }

    public IReadOnlyReactiveProperty<QuestBattleRole> QuestBattleRole => role;

    /// <summary>Only the master may halt the battle.</summary>
    public bool IsMaster => role.Value == Share.Enums.QuestBattleRole.Master;

    public Continue Continue { get; }

    public BattleTips? Tips { get; }

    public void GradeUpMasterPlayer() => role.Value = Share.Enums.QuestBattleRole.Master;

    /// <summary>Catches up after a lost connection.</summary>
    public void TakeOver(QuestBattleUserResponse response)
    {
        // Role and Continue are updated, not replaced, so whatever already watches them stays
        // attached.
        role.Value = response.QuestBattleRole;
        Continue.TakeOver(response.LeftContinueCount, response.LeftContinueItemCount);
    }
}
