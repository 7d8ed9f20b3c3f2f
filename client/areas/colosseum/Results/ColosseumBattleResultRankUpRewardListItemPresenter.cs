using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <summary>A reward for a rank or a place, and what it is good for. A hold tells more.</summary>
public sealed class ColosseumBattleResultRankUpRewardListItemPresenter : SolvanePresenterBase<ISolvaneObject>
{
    [Stored]
    public SolvaneObjectIconPresenter Icon { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement DescText { get; set; } = null!;

    public override void Initialize(ISolvaneObject reward, SceneSharedParameters sceneShared)
    {
        Icon.Initialize(new ReactiveProperty<ISolvaneObject?>(reward), sceneShared);
        (NameText.Text, DescText.Text) = (reward.Name + reward.Num.AsCount(), reward.Description);
        this.GetOrAddComponent<ObservableLongPointerDownTrigger>()
            .SubscribeLongPointerDown(sceneShared.CanUserInput, () => reward.NavigateToPopupInfo(false)).AddTo(LifetimeDisposables);
    }
}
