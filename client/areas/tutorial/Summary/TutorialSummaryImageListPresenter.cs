using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>One page of a summary: a picture and a sentence.</summary>
/// <param name="Picture">The bundle and the name of the picture.</param>
public sealed record TutorialSummaryPage(string Title, string Picture, string Words)
{
    /// <summary>None before it is loaded.</summary>
    public Sprite? Sprite { get; private set; }

    /// <summary>A kind without pages of its own gets those of <see cref="TutorialSummaryPopupType.None"/>.</summary>
    public static List<TutorialSummaryPage> Of(TutorialSummaryPopupType type)
    {
        var pages = Resources.Load<string>("Tutorial/Summaries")!.Split('\n', StringSplitOptions.TrimEntries)
            .Select(static line => line.Split('\t'))
            .Where(static cells => !cells[0].StartsWith('#') && cells.Length > 1)
            .ToLookup(static cells => Enum.Parse<TutorialSummaryPopupType>(cells[0]), static cells => new TutorialSummaryPage(cells[1], cells[2], cells[3].Replace('/', '\n')));
        return [.. pages[pages.Contains(type) ? type : TutorialSummaryPopupType.None]];
    }

    public IObservable<Unit> LoadAsync() => AssetDefinitions.Get<Sprite>(Picture).LoadAsync().Do(sprite => Sprite = sprite).ToUnit();
}

/// <summary>The pages of a summary, which the player turns.</summary>
public sealed class TutorialSummaryImageListPresenter : HorizontalSwipePanelPresenterBase<TutorialSummaryPage>
{
    private SceneSharedParameters shared = null!;

    public override void Initialize(HorizontalSwipePanelPresenterBaseArg<TutorialSummaryPage> presenterArgument, SceneSharedParameters sceneShared)
    {
        shared = sceneShared;
        base.Initialize(presenterArgument, shared);
    }

    public void Show(List<TutorialSummaryPage> pages)
    {
        ResetArgumentList(new() { ArgmentList = pages });
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        foreach (var (panel, offset) in new[] { (Left, -1), (Center, 0), (Right, 1) })
        {
            panel.Initialize(ArgumentList.Value[Math.Clamp(CurrentIndex.Value + offset, 0, MaxIndex)], shared);
        }
    }

    protected override void OnAfterMovePrev() => UpdateInfo();

    protected override void OnAfterMoveNext() => UpdateInfo();
}

public sealed class TutorialSummaryImagePresenter : SolvanePresenterBase<TutorialSummaryPage>
{
    [Stored]
    private TextElement words = null!;

    [Stored]
    public ImageElement SummaryImage { get; set; } = null!;

    public override void Initialize(TutorialSummaryPage page, SceneSharedParameters sceneShared)
    {
        words.Text = page.Words;
        SummaryImage.Sprite = page.Sprite;
    }
}
