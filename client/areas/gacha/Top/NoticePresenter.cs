namespace Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;

public sealed class NoticeCollectionPresenter : RowListPresenter<string, NoticePresenter>;

/// <summary>A line of small print.</summary>
public sealed class NoticePresenter : SolvanePresenterBase<string>
{
    [Stored]
    public TextElement NoticeText { get; set; } = null!;

    public override void Initialize(string notice, SceneSharedParameters sceneShared) => NoticeText.Text = notice;
}
