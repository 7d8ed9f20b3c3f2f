using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Shared.Components;

using SpineFigure = Features.SpineFigure.SpineFigure;

/// <summary>Keeps a figure on the middle of a panel, wherever the panel goes.</summary>
public class SpinePositionFitter : ScriptComponent
{
    private readonly SerialDisposable positionSubscribe = new();

    /// <summary>The figure to build if none is given.</summary>
    [Stored]
    public SceneObject? SpinePrefab { get; set; }

    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    [Stored]
    public Vector2 Offset { get; set; }

    /// <summary>What a built figure is put below.</summary>
    [Stored]
    public SceneObject? EffectRoot { get; set; }

    public SpineFigure Figure { get; private set; } = null!;

    public void Initialize(SpineFigure? figure)
    {
        if (figure is null)
        {
            Destroy(Figure.Alive()?.SceneObject);
            figure = SpinePrefab!.Copy(EffectRoot.Alive()?.Transform).GetComponentInChildren<SpineFigure>()!;
        }

        Figure = figure;
        PositionToBasePanel();
    }

    public void PositionToBasePanel() => PositionToAlternatePanel(BasePanel);

    public void PositionToAlternatePanel(PanelBase alternatePanel) =>
        positionSubscribe.Disposable = PanelTrace.Follow(alternatePanel, () => Figure.Alive()?.Transform, Offset);

    public void StopTracePosition() => positionSubscribe.Disposable = null;

    /// <summary>What the figure does, if it is of the kind.</summary>
    public T? Action<T>()
        where T : class, IAnimatorAction => Figure.Action as T;

    protected override void OnDestroyed() => positionSubscribe.Dispose();
}
