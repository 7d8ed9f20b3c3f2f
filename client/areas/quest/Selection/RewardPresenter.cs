using Solvane.Quorin.Areas.Quest.Scenes;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;

namespace Solvane.Quorin.Areas.Quest.Presenters.Selection;

public sealed class QuestRewardsPresenter : RowListPresenter<Reward, RewardPresenter>;

/// <summary>A line that tells what a quest brings, and whether the player has it.</summary>
public sealed class RewardPresenter : SolvanePresenterBase<Reward>
{
    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public TextElement DetailText { get; set; } = null!;

    [Stored]
    public ImageElement IconImage { get; set; } = null!;

    /// <summary>The tick on what is earned.</summary>
    [Stored]
    public UIElement MittionIconElement { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger LongPointerDownTrigger { get; set; } = null!;

    [Stored]
    public Button ClearRewardButton { get; set; } = null!;

    public override void Initialize(Reward reward, SceneSharedParameters sceneShared)
    {
        var next = reward.ClearRewards?.FirstOrDefault(static step => !step.IsCompleted) ?? reward.ClearRewards?.LastOrDefault();
        var item = next?.RewardItem ?? reward.FirstRewardItem;
        TitleText.Text = next is not null ? $"{next.ClearNum}次通關報酬"
            : (reward.RewardType == RewardType.HardMission ? Term.Quest.HardMissionTitleText : Term.Quest.FirstRewardTitleText).GetTerm();
        DetailText.Text = next is null ? reward.Text : $"{next.RewardItem.Name}×{next.RewardItem.Num}";
        MittionIconElement.ShowInPlace(next?.IsCompleted ?? reward.IsCompleted);
        (item?.Icon ?? Observable.Return(QuestSprites.Crown(isHard: true, reward.IsCompleted))).SubscribeToImage(IconImage).AddTo(LifetimeDisposables);

        ClearRewardButton.Show(next is not null);
        if (reward.ClearRewards is { } clearRewards)
        {
            ClearRewardButton.SubscribeClick(sceneShared.CanUserInput, () =>
                NavigationService.Current.ShowPopupAsync(new QuestClearRewardListPopupSceneArgs(clearRewards, reward.IsLoop))).AddTo(LifetimeDisposables);
            return;
        }

        LongPointerDownTrigger.SubscribeClick(sceneShared.CanUserInput, reward.ClickEvent).AddTo(LifetimeDisposables);
        if (item is not null && ApplicationContext.Current.Tutorial!.IsMainTutorialEnd)
        {
            LongPointerDownTrigger.SubscribeLongPointerDown(sceneShared.CanUserInput, () => item.NavigateToPopupInfo(isImproperMoreNavigate: false)).AddTo(LifetimeDisposables);
        }
    }
}
