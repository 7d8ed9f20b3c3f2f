using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.Quest.Presenters;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>The fine plays of a quest battle.</summary>
public sealed class BattleResultGoisuPresenter : BattleResultContentsPresenterBase
{
    [Stored]
    public GoisuListPresenter List { get; set; } = null!;

    [Stored]
    public DropBoostEffectIconPresenter BoostIcon { get; set; } = null!;

    public override QuestResultWindowType WindowType => QuestResultWindowType.Goisu;

    public override IEnumerator OnOpen()
    {
        yield break;
    }

    protected override void Fill()
    {
        List.Initialize(Model.GoisuResults, SceneShared);
        BoostIcon.Initialize(Model.Result.GoisuPointBoostEffectValue ?? 1, SceneShared);
    }
}

/// <summary>Fine plays below each other, and the sum of their points.</summary>
public class GoisuListPresenter : SolvanePresenterBase<QuestResultGoisu[]>
{
    [Stored]
    public TextElement GoisuPointLabel { get; set; } = null!;

    [Stored]
    public TextElement GoisuPointText { get; set; } = null!;

    [Stored]
    public PanelBase ItemListRoot { get; set; } = null!;

    [Stored]
    public BattleResultGoisuListItemPresenter ItemTemplate { get; set; } = null!;

    public override void Initialize(QuestResultGoisu[] entries, SceneSharedParameters sceneShared)
    {
        GoisuPointLabel.Text = Term.Shared.Total.GetTerm() + Term.Shared.CategoryGoisuPoint.GetTerm();
        GoisuPointText.Text = $"{entries.Sum(static entry => entry.Point):#,0}";
        ItemListRoot.Refill(ItemTemplate, entries, (row, entry) => row.Initialize(entry, sceneShared));
    }
}

public sealed class BattleResultGoisuListItemPresenter : SolvanePresenterBase<QuestResultGoisu>
{
    private static readonly string[] praises = ["好", "棒", "強", "神"];

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement NumText { get; set; } = null!;

    [Stored]
    public TextElement PointText { get; set; } = null!;

    [Stored]
    public ImageElement EvaluationImage { get; set; } = null!;

    /// <summary>Praises the play in a word.</summary>
    [Stored]
    public TextElement EvaluationText { get; set; } = null!;

    /// <summary>Good, great, excellent and perfect.</summary>
    [Stored]
    public Sprite[] EvaluationSprites { get; set; } = [];

    public override void Initialize(QuestResultGoisu entry, SceneSharedParameters sceneShared)
    {
        NameText.Text = entry.GetName();
        (NumText.Text, PointText.Text) = entry.IsAccumulation() ? ("+", $"{entry.Point}") : (entry.Count.AsCount(), $"{entry.Point}");
        NameText.ShowInPlace(entry.IsVisibleName);
        var grade = GoisuPointGetEffectPresenter.GradeIndex(entry.Grade);
        (EvaluationImage.Sprite, EvaluationText.Text) = (EvaluationSprites[grade], praises[grade]);
    }
}
