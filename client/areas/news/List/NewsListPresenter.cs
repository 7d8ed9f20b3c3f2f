namespace Solvane.Quorin.Areas.News.Presenters;

/// <summary>The news of a page, below each other.</summary>
public sealed class NewsListPresenter : SolvaneCollectionPresenterBase<Scripts.News>
{
    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    [Stored]
    public NewsPanelPresenter Prefab { get; set; } = null!;

    /// <summary>Whether news can be put into chat rooms from here.</summary>
    public ReactiveProperty<bool> CanShareToTalk { get; } = new();

    protected override PanelBase Panel => BasePanel;

    protected override SceneObject SelectTemplate(Scripts.News item) => Prefab.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, Scripts.News model, int index) =>
        presenter.GetComponent<NewsPanelPresenter>()!.Initialize((CanShareToTalk, model), SceneShared);
}
