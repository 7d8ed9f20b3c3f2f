using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <param name="isLoop">The count begins anew after the last reward.</param>
public sealed class QuestClearRewardListPopupSceneArgs(IEnumerable<ClearReward> clearRewards, bool isLoop) : PopupSceneArgsBase(SceneNames.QuestClearRewardListPopup)
{
    public ClearReward[] ClearRewards { get; } = [.. clearRewards.OrderBy(static reward => reward.ClearNum)];

    public bool IsLoop => isLoop;
}

/// <summary>What a quest brings for how many clears.</summary>
public sealed class QuestClearRewardListPopupScene : ArgumentPopupSceneBase<QuestClearRewardListPopupSceneArgs>
{
    [Stored]
    public PanelBase Rows { get; set; } = null!;

    [Stored]
    public ClearRewardRowPresenter ClearRewardRowTemplate { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public UIElement LoopText { get; set; } = null!;

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(CloseButton);

    protected override void Fill(QuestClearRewardListPopupSceneArgs args)
    {
        Rows.Refill(ClearRewardRowTemplate, args.ClearRewards, (row, reward) => row.Initialize(reward, SceneShared));
        LoopText.Show(args.IsLoop);
    }
}
