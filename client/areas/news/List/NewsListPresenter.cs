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

    /// <summary>Whether the pictures of the news that everyone should see stand on banners above already.</summary>
    public bool IsBelowBanners { get; set; }

    protected override PanelBase Panel => BasePanel;

    protected override SceneObject SelectTemplate(Scripts.News item) => Prefab.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, Scripts.News model, int index)
    {
        var row = presenter.GetComponent<NewsPanelPresenter>()!;
        row.ShowsPicture = !(IsBelowBanners && model.Pickup);
        row.Initialize((CanShareToTalk, model), SceneShared);
    }
}
