using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.Quorin.Areas.TrainingBattle.Scenes;

/// <param name="response">The group that the player has completed.</param>
/// <param name="trainingBattleGroupName">As the popup calls it.</param>
public sealed class TrainingBattleRewardPopupSceneArgs(TrainingBattleGroupMasterResponse response, string trainingBattleGroupName)
    : PopupSceneArgsBase(SceneNames.TrainingBattleRewardPopup)
{
    public TrainingBattleGroupMasterResponse Response => response;

    public string TrainingBattleGroupName => trainingBattleGroupName;
}

/// <summary>What the player has got for winning every battle of a group.</summary>
public sealed class TrainingBattleRewardPopupScene : ArgumentPopupSceneBase<TrainingBattleRewardPopupSceneArgs>
{
    private readonly ReactiveProperty<ISolvaneObject?> reward = new();

    [Stored]
    public SolvaneObjectIconPresenter SolvaneObjectIconPresenter { get; set; } = null!;

    [Stored]
    public TextElement ItemName { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        SolvaneObjectIconPresenter.Initialize(reward, SceneShared);
        RegisterAsDefaultCancelButton(OkButton);
    }

    protected override void Fill(TrainingBattleRewardPopupSceneArgs args)
    {
        var item = SolvaneObjectBase.Create(args.Response.CompleteReward);
        (reward.Value, ItemName.Text) = (item, item.NameWithNumText);
        Desc.Text = Term.Quest.TrainingBattleCompleteRewardPopupDesc.GetTermFormat(args.TrainingBattleGroupName);
    }
}

public sealed class TrainingBattleSummaryPopupSceneArgs() : PopupSceneArgsBase(SceneNames.TrainingBattleSummaryPopup);

/// <summary>Empty: nothing leads here.</summary>
public sealed class TrainingBattleSummaryPopupScene : SolvanePopupSceneBase
{
    protected override bool CanGlobalBackCore() => true;

    protected override void InitializeCore()
    {
    }
}
