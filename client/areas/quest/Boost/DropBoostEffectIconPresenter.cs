using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

namespace Solvane.Quorin.Areas.Quest.Presenters;

/// <summary>The badge that says by how much something is multiplied. It isn't there below two.</summary>
public sealed class DropBoostEffectIconPresenter : SolvanePresenterBase<int>
{
    [Stored]
    public TextElement EffectText { get; set; } = null!;

    public int EffectValue { get; private set; }

    public override void Initialize(int value, SceneSharedParameters sceneShared) => SetValue(value, isVisibleText: true);

    public void SetValue(int value, bool isVisibleText)
    {
        var isNew = EffectValue != value;
        EffectValue = value;
        EffectText.Text = isVisibleText ? value.AsCount() : "";
        this.Show(value >= 2);
        if (isNew && value >= 2)
        {
            this.PopAsync().Beside(this);
        }
    }
}
