using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Presenters.Selection;

public sealed class ClearRewardRowPresenter : SolvanePresenterBase<ClearReward>
{
    /// <summary>The reward's name.</summary>
    [Stored]
    public TextElement ObjectId { get; set; } = null!;

    [Stored]
    public TextElement ObjectNum { get; set; } = null!;

    [Stored]
    public TextElement ClearNum { get; set; } = null!;

    [Stored]
    public UIElement AchieveImage { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter SolvaneObjectIconPresenter { get; set; } = null!;

    public override void Initialize(ClearReward reward, SceneSharedParameters sceneShared)
    {
        (ObjectId.Text, ObjectNum.Text) = (reward.RewardItem.Name, $"× {reward.RewardItem.Num}");
        ClearNum.Text = $"{reward.ClearNum}次";
        AchieveImage.ShowInPlace(reward.IsCompleted);
        SolvaneObjectIconPresenter.Initialize(new ReactiveProperty<ISolvaneObject?>(reward.RewardItem), sceneShared);
    }
}
