/*
 * Shows one mission in a popup, before, at or after the payment of its reward. An args object
 * pairs a scene name with the row, and MissionPopupSceneBase copies the row's texts and reward
 * into the views in Fill. The scenes derived from it change the wording through Describe, extend
 * Fill, or tie an effect to entering and leaving. The row is read when Fill runs and is not
 * observed afterwards.
 */
using Solvane.Quorin.Areas.Mission.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Mission.Scenes.Popup;

/// <summary>
/// Scenes are typed on this base and see a plain MissionRow. One that needs more, such as the
/// effect of a last mission, has to cast its argument.
/// </summary>
public abstract class MissionPopupSceneArgsBase(string sceneName, MissionRow row) : PopupSceneArgsBase(sceneName)
{
    public MissionRow MissionRow => row;
}

public sealed class MissionDetailPopupSceneArgs(MissionRow row) : MissionPopupSceneArgsBase(SceneNames.MissionDetailPopup, row);

public sealed class MissionAcquiredRewardPopupSceneArgs(MissionRow row) : MissionPopupSceneArgsBase(SceneNames.MissionAcquiredRewardPopup, row);

public sealed class MissionClearPopupSceneArgs(MissionRow row) : MissionPopupSceneArgsBase(SceneNames.MissionClearPopup, row);

/// <param name="row">The last mission of its group.</param>
/// <param name="clearEffectControler">Plays below the popup until it closes.</param>
public sealed class LastOrderMissionClearPopupSceneArgs(MissionRow row, EffectController clearEffectControler) : MissionPopupSceneArgsBase(SceneNames.LastOrderMissionClearPopup, row)
{
    public EffectController ClearEffectControler => clearEffectControler;
}

public sealed class MissionAddNoticePopupSceneArgs(MissionRow row) : MissionPopupSceneArgsBase(SceneNames.MissionAddNoticePopup, row);

/// <summary>
/// Asks for the union's row type, though MissionRow hands it back as the base type.
/// </summary>
public sealed class GuildUnionMissionDetailPopupSceneArgs(GuildUnionMissionRow row) : MissionPopupSceneArgsBase(SceneNames.GuildUnionMissionDetailPopup, row);

public sealed class GuildUnionMissionAcquiredRewardPopupSceneArgs(GuildUnionMissionRow row) : MissionPopupSceneArgsBase(SceneNames.GuildUnionMissionAcquiredRewardPopup, row);

/// <summary>One mission with its reward.</summary>
public abstract class MissionPopupSceneBase : ShowingPopupSceneBase<MissionPopupSceneArgsBase>
{
    /// <summary>
    /// The icon is bound to this property in InitializeViews. Fill then only sets the value, and
    /// the icon needs no second Initialize for another mission.
    /// </summary>
    private readonly ReactiveProperty<ISolvaneObject?> rewardItem = new();

    /// <summary>Some popups only name the reward.</summary>
    [Stored]
    public SolvaneObjectIconPresenter? SolvaneObjectIconPresenter { get; set; }

    [Stored]
    public TextElement MissionName { get; set; } = null!;

    [Stored]
    public TextElement MissionConditionDesc { get; set; } = null!;

    [Stored]
    public TextElement RewardItemInfo { get; set; } = null!;

    protected override void InitializeViews() => SolvaneObjectIconPresenter?.Initialize(rewardItem, SceneShared);

    protected override void Fill(MissionPopupSceneArgsBase args)
    {
        var row = args.MissionRow;
        (rewardItem.Value, MissionName.Text, MissionConditionDesc.Text, RewardItemInfo.Text) = (row.RewardItem, row.MissionName, row.MissionDesc, Describe(row.MissionRewardInfoText));
    }

    /// <summary>
    /// The wording for a reward already received, kept by scenes that do not override it. A row
    /// without a reward has an empty text and gives "獲得！".
    /// </summary>
    protected virtual string Describe(string reward) => $"獲得{reward}！";
}

/// <summary>What a mission asks and pays, and the way to where it is done.</summary>
public sealed class MissionDetailPopupScene : MissionPopupSceneBase
{
    [Stored]
    public Button ChallengeButton { get; set; } = null!;

    protected override void InitializeViews()
    {
        base.InitializeViews();
        // Args is read at the click and not at binding, so the button leads to the place of the
        // mission shown at that moment.
        BindClick(ChallengeButton, () => MissionNavigate.ChallengeMissionNavigateAsync(Args.MissionRow.ConductingWire, isBack: true));
    }

    protected override void Fill(MissionPopupSceneArgsBase args)
    {
        base.Fill(args);
        // Hidden when the mission has no place to go to or is no longer unachieved.
        ChallengeButton.Show(args.MissionRow.CanChallenge);
    }

    /// <summary>
    /// The reward is still to be earned here, so its name stands without the words for receiving
    /// it.
    /// </summary>
    protected override string Describe(string reward) => reward;
}

/// <summary>Tells that a group of missions has opened.</summary>
public sealed class MissionAddNoticePopupScene : MissionPopupSceneBase
{
    protected override string Describe(string reward) => reward;
}

/// <summary>Looks back on a mission, and says where its reward went.</summary>
public sealed class MissionAcquiredRewardPopupScene : MissionPopupSceneBase
{
    [Stored]
    public TextElement MissionConditionCaution { get; set; } = null!;

    protected override void Fill(MissionPopupSceneArgsBase args)
    {
        base.Fill(args);
        MissionConditionCaution.Show(true);
        // Normal missions are paid by hand from the list, so they get the text for an opened
        // reward. Rows of other types get the one for a sent reward.
        MissionConditionCaution.Text = (args.MissionRow is NormalMissionRow ? Term.Mission.OpenedReward : Term.Mission.SentReward).GetTerm();
    }
}

/// <summary>A mission has just been paid, in a burst of stars.</summary>
public sealed class MissionClearPopupScene : MissionPopupSceneBase
{
    private EffectController? _clearEffectController;

    [Stored]
    public UIElement ClearEffectRoot { get; set; } = null!;

    [Stored]
    public EffectController ClearEffect { get; set; } = null!;

    /// <summary>
    /// The stars start when the base entry emits, not when OnEnter is called. The copy is kept for
    /// later entries and made again only if Alive() gives null for it.
    /// </summary>
    public override IObservable<Unit> OnEnter(NavigationOptions options) => base.OnEnter(options).Do(_ =>
    {
        _clearEffectController = _clearEffectController.Alive() ?? ClearEffect.Copy(ClearEffectRoot.Transform);
        _clearEffectController.SceneObject.SetActive(true);
    });
}

/// <summary>The last mission of a group has been paid. What celebrates it on the screen below ends with the popup.</summary>
public sealed class LastOrderMissionClearPopupScene : MissionPopupSceneBase
{
    /// <summary>
    /// The effect belongs to the mission list, whose rows share it, so it is switched off and not
    /// destroyed. This happens before the base class starts to leave. Other args, or an effect that
    /// is gone, are passed over.
    /// </summary>
    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        (RawArg as LastOrderMissionClearPopupSceneArgs)?.ClearEffectControler.Alive()?.SceneObject.SetActive(false);
        return base.Leave(options);
    }
}
