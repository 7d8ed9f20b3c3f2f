using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>An icon for each object of a list.</summary>
public class SolvaneObjectIconCollectionPresenter : SolvaneCollectionPresenterBase<ISolvaneObject>
{
    [Stored]
    public PanelBase ListPanel { get; set; } = null!;

    /// <summary>The template of an icon.</summary>
    [Stored]
    public SolvaneObjectIconPresenter SolvaneObjectIconPresenter { get; set; } = null!;

    /// <summary>Whether a tap on an icon, or holding it, opens the popup that explains it.</summary>
    [Stored]
    public bool AllowNavigateToItemInfoPopup { get; set; }

    protected override PanelBase Panel => ListPanel;

    protected override SceneObject SelectTemplate(ISolvaneObject item) => SolvaneObjectIconPresenter.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, ISolvaneObject model, int index)
    {
        var icon = presenter.GetComponent<SolvaneObjectIconPresenter>()!;
        icon.Initialize(new ReactiveProperty<ISolvaneObject?>(model), SceneShared);
        if (AllowNavigateToItemInfoPopup)
        {
            model.SubscribeNavigateToPopupInfoByTap(SceneShared.CanUserInput, icon).AddTo(icon);
            model.SubscribeNavigateToPopupInfoByLongTap(SceneShared.CanUserInput, icon).AddTo(icon);
        }
    }
}
