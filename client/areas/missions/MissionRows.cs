/*
 * Turns mission replies into rows that lists and popups can show, and holds what a row does when
 * tapped or claimed. MissionRow gives the common texts, gauge and popups, and its derived classes
 * set the state in their constructors and override what differs. Values are fixed at construction
 * except for the marks of being new and notified, so a change of status arrives as a new row.
 * Claiming runs through NormalMissionRow, which ends by handing its successors to Mission.
 */
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Mission.Scenes.Popup;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Mission;
using Solvane.Share.Responses.SolvaneObject;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Mission.Scripts;

/// <summary>
/// Mission.ListOf throws for a value it does not know, so a new tab needs a case there.
/// </summary>
public enum MissionTab
{
    /// <summary>The left tab, with the missions of the union.</summary>
    Tutorial,
    LimitedTime,
    Normal,
}

/// <summary>Huge targets are counted in percent.</summary>
public static class GaugeExtentions
{
    /// <summary>
    /// The first target counted in percent: 999,999 is shown as it is, 1,000,000 as 100.
    /// </summary>
    public const long Threshold = 1_000_000;
    public const float BaseMaxValue = 100;

    public static float ToGaugeMaxValue(long maxValue) => maxValue < Threshold ? maxValue : BaseMaxValue;

    /// <summary>
    /// For 500,000 of 2,500,000 one percent is 25,000, which gives 20. The cap at 100 applies to
    /// percent only; below the threshold 12 of 10 stays 12. A target of zero takes the first branch
    /// and is never divided by.
    /// </summary>
    public static float ToGaugeCurrentValue(long currentValue, long maxValue) =>
        maxValue < Threshold ? currentValue : Math.Min(BaseMaxValue, currentValue / (maxValue / BaseMaxValue));
}

/// <summary>A mission of any kind as lists and popups show it.</summary>
public class MissionRow(string name, string desc, ConductingWire wire, SolvaneObjectResponse? reward, long current, long target)
{
    public string MissionName => name;

    public string MissionDesc => desc;

    public ConductingWire ConductingWire => wire;

    /// <summary>
    /// Created once per row. Null when the mission names no reward, as for union missions and their
    /// points.
    /// </summary>
    public ISolvaneObject? RewardItem { get; } = reward is null ? null : SolvaneObjectBase.Create(reward);

    public virtual string MissionRewardInfoText => RewardItem?.NameWithNumText ?? "";

    public float CurrentGaugeValue => GaugeExtentions.ToGaugeCurrentValue(current, target);

    public float MaxGaugeValue => GaugeExtentions.ToGaugeMaxValue(target);

    /// <summary>
    /// The cast cuts decimals off: 1,999,000 of 2,000,000 is 99.95 percent and reads "99/100".
    /// </summary>
    public string GaugeProgressText => $"{(int)CurrentGaugeValue}/{(int)MaxGaugeValue}";

    public MissionStatus MissionStatus { get; init; }

    public MissionType MissionType { get; init; } = MissionType.Normal;

    public bool DisplayProgress { get; init; } = true;

    public bool IsImportant { get; init; }

    public string LimitedTimeText { get; init; } = "";

    /// <summary>
    /// False until a derived constructor sets it, so a plain MissionRow such as the recommended one
    /// does not count as new.
    /// </summary>
    public ReactiveProperty<bool> IsNew { get; } = new();

    public virtual bool CanGetReward => false;

    /// <summary>The reward has been received.</summary>
    public bool IsOpened => MissionStatus == MissionStatus.Opened;

    /// <summary>
    /// Same as IsOpened unless overridden; for a normal mission the step counts as clear before its
    /// reward is fetched.
    /// </summary>
    public virtual bool IsClear => IsOpened;

    public bool CanChallenge => wire != ConductingWire.None && MissionStatus == MissionStatus.NotAchieved;

    /// <summary>
    /// The status decides the popup: a look back for an opened mission, the conditions and the way
    /// there for others.
    /// </summary>
    public virtual IObservable<Unit> NavigateToMissionDetailAsync() => NavigationService.Current.ShowPopupAsync(
        IsOpened ? new MissionAcquiredRewardPopupSceneArgs(this) : new MissionDetailPopupSceneArgs(this));

    public IObservable<Unit> NavigateToMissionRewardDetailAsync() => RewardItem?.NavigateToPopupInfo(false) ?? Observable.ReturnUnit();

    /// <param name="effectControler">Celebrates the last mission of a group, if there is one.</param>
    public virtual IObservable<Unit> GetRewardItemAsync(EffectController? effectControler) => Observable.ReturnUnit();

    /// <summary>
    /// Time that has run out gives an empty text, while exactly zero is still formatted. A cleared
    /// mission shows the time in the wording for the switch of missions, others in the wording for
    /// time left.
    /// </summary>
    protected static string TimeText(TimeSpan left, bool isClear) => left < TimeSpan.Zero ? "" : isClear ? left.ToMissionSwitchingTime() : left.ToMissionRemainingTime();

    /// <summary>The icon says how much money there is.</summary>
    protected void CountMoney()
    {
        // Needs RewardItem, which the base constructor has created by the time derived
        // constructors call this. No reward, or one of another category, is left as it is.
        if (RewardItem is { ObjectCategory: ObjectCategory.Gil })
        {
            RewardItem.IconNumVisibility = Visibility.Visible;
        }
    }
}

/// <summary>The present step of a group of missions. Its reward is fetched by hand.</summary>
public sealed class NormalMissionRow : MissionRow
{
    /// <summary>
    /// Also tells current missions from past ones: without a list the reward can neither be offered
    /// nor claimed.
    /// </summary>
    private readonly Mission? missionList;

    /// <param name="response">The mission.</param>
    /// <param name="missionList">None for a mission that is only looked back on.</param>
    public NormalMissionRow(NormalMissionResponse response, Mission? missionList)
        : base(response.GroupName, response.MissionConditionDesc, response.ConductingWire, response.MissionReward, response.CurrentAccumulationValue, response.AchievementAccumulationValue)
    {
        (Response, this.missionList, Notified) = (response, missionList, response.Notified);
        (MissionStatus, DisplayProgress, IsNew.Value) = (response.Status, response.DisplayProgress, !response.Visited);
        CountMoney();
    }

    public NormalMissionResponse Response { get; }

    /// <summary>The player has been told that the group is open.</summary>
    public bool Notified { get; set; }

    /// <summary>
    /// An achieved mission counts as clear although its reward still waits.
    /// </summary>
    public override bool IsClear => MissionStatus != MissionStatus.NotAchieved;

    public override bool CanGetReward => MissionStatus == MissionStatus.Achieved && missionList is not null;

    /// <summary>
    /// Until the main tutorial has ended, a tap on the row completes without opening a popup.
    /// </summary>
    public override IObservable<Unit> NavigateToMissionDetailAsync() =>
        ApplicationContext.Current.Tutorial is { IsMainTutorialEnd: true } ? base.NavigateToMissionDetailAsync() : Observable.ReturnUnit();

    /// <summary>
    /// Each step starts when the one before it emits: the server pays, the popup shows, user data
    /// is replaced, then come new characters and released recipes. The list changes last, because
    /// ReplaceAsync removes this row and may open a notice about new groups. The effect is passed
    /// on only when the reply says that this was the last step.
    /// </summary>
    public override IObservable<Unit> GetRewardItemAsync(EffectController? effectControler) => missionList is null
        ? Observable.ReturnUnit()
        : new SolvaneClient().Mission.OpenNormalMissionRewardAsync(Response.MissionScheduleId, Response.MissionGroupId, Response.MissionOrder).SelectMany(reply =>
            NavigationService.Current.ShowPopupAsync(Celebrate(reply.IsLastMissionOrder ? effectControler.Alive() : null))
                .Do(_ => ApplicationContext.Current.User.ReplaceUserData(reply))
                .SelectMany(_ => CharacterGetResults.GetCharacterResultAsync(reply))
                .SelectMany(_ => ApplicationContext.Current.User.AccessoryRecipeList.OpenReleaseRecipeScene(reply.ReleasedRecipeIds, hasWait: true))
                .SelectMany(_ => missionList.ReplaceAsync(this, reply.NewNormalMissionResponses)));

    /// <summary>What rains down: jewels, gold, medals or presents.</summary>
    private string GetTriggerName() => RewardItem?.ObjectCategory switch
    {
        ObjectCategory.Jewel => "Jewel",
        ObjectCategory.Gil => "Gold",
        ObjectCategory.RareMedal => "Medal",
        _ => "Item",
    };

    /// <summary>
    /// Sound and effect start here, while the args are being built and before the popup is asked
    /// for. A null effect means an ordinary step or no live effect, and leads to the ordinary
    /// popup. Otherwise LastOrderMissionClearPopupScene switches the effect off again when it
    /// leaves.
    /// </summary>
    private MissionPopupSceneArgsBase Celebrate(EffectController? effect)
    {
        SolvaneAudioPlayer.SE.Play(effect is null ? "SE_0008" : "SE_2204");
        if (effect is null)
        {
            return new MissionClearPopupSceneArgs(this);
        }

        effect.SetParameters(new TriggerAnimatorParameter(GetTriggerName()));
        effect.SceneObject.SetActive(true);
        return new LastOrderMissionClearPopupSceneArgs(this, effect);
    }
}

/// <summary>A daily or weekly mission. Its reward goes to the gift box by itself.</summary>
public sealed class LimitedMissionRow : MissionRow
{
    public LimitedMissionRow(LimitedMissionResponse response, bool isDispTime)
        : base(response.GroupName, response.MissionConditionDesc, response.ConductingWire, response.MissionReward, response.CurrentAccumulationValue, response.AchievementAccumulationValue)
    {
        MissionType = response.LimitedMissionType.ToMissionType();
        (MissionStatus, DisplayProgress, IsImportant, IsNew.Value) = (response.Status, response.DisplayProgress, response.IsImportant, !response.Visited);
        // Worked out once from the clock, so the text does not count down by itself. Rows of
        // opened missions are built with isDispTime false and stay blank.
        LimitedTimeText = isDispTime ? TimeText(response.ToDate - SystemClock.Now, response.Status == MissionStatus.Opened) : "";
        CountMoney();
    }
}

/// <summary>A mission that all guilds of a union work at.</summary>
public sealed class GuildUnionMissionRow : MissionRow
{
    /// <summary>
    /// Passes no reward to the base class, so RewardItem is null and the reward is known by name
    /// only.
    /// </summary>
    public GuildUnionMissionRow(GuildUnionMissionResponse response, bool isDispTime)
        : base(response.Name, response.Desc, response.ConductingWire, null, response.CurrentAccumulationValue, response.AchievementAccumulationValue)
    {
        (MissionStatus, IsNew.Value) = ((MissionStatus)response.Status, !response.Visited);
        (GuildUnionMissionTermCategory, GuildUnionPoint, MissionRewardInfoText) = (response.TermCategory, response.Point, response.RewardDrawGroupName);
        LimitedTimeText = isDispTime ? TimeText(response.RemainingTime, response.Status == GuildUnionMissionStatus.Received) : "";
        // Has to come after the assignments above, since it replaces both the time and the reward
        // name.
        if (response.Status == GuildUnionMissionStatus.Achieved)
        {
            // The union was paid for it before the player joined, or before they were here again.
            LimitedTimeText = MissionRewardInfoText = "你來之前已完成";
        }
    }

    /// <summary>
    /// Decides which row prefab GuildUnionMissionCollectionPresenter uses.
    /// </summary>
    public GuildUnionMissionTermCategory GuildUnionMissionTermCategory { get; }

    public int GuildUnionPoint { get; }

    /// <summary>
    /// Stored here because the base version reads RewardItem and would give an empty text.
    /// </summary>
    public override string MissionRewardInfoText { get; }

    /// <summary>
    /// Opens the union's own popups, and does so without the tutorial check of normal missions.
    /// </summary>
    public override IObservable<Unit> NavigateToMissionDetailAsync() => NavigationService.Current.ShowPopupAsync(
        IsOpened ? new GuildUnionMissionAcquiredRewardPopupSceneArgs(this) : new GuildUnionMissionDetailPopupSceneArgs(this));
}
