/*
 * Shows one answer as a button and reports its index, whether a click or SelectAsync chose it.
 */
using System.Collections;

namespace Solvane.Quorin.Areas.Scenario.Presenters;

/// <summary>One answer.</summary>
public sealed class ChooserItemPresenter : SolvanePresenterBase<(int Index, string Text)>
{
    private const float PressSeconds = 0.05f;

    private readonly Subject<int> selected = new();
    /// <summary>
    /// Set by Initialize and sent as the result, so it has to match the answer's place in the list.
    /// </summary>
    private int index;

    [Stored]
    public TextElement Label { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    public override void Initialize((int Index, string Text) answer, SceneSharedParameters sceneShared)
    {
        (index, Label.Text) = answer;
        Button.OnClickAsObservable().Subscribe(_ => selected.OnNext(index)).AddTo(LifetimeDisposables);
    }

    public IObservable<int> OnSelectedAsObservable() => selected;

    /// <summary>Looks as if a finger pressed it.</summary>
    public IObservable<Unit> SelectAsync() => Observable.FromRoutine(Press, this);

    private IEnumerator Press()
    {
        // Down and up only change the button's look. Neither is a click, so the index is sent by
        // hand below, 0.1 s after the start.
        var finger = new PointerEventData(EventSystem.Current);
        UIEvents.PointerDown.Send(Button.SceneObject, finger);
        yield return Wait.Seconds(PressSeconds);
        UIEvents.PointerUp.Send(Button.SceneObject, finger);
        yield return Wait.Seconds(PressSeconds);
        selected.OnNext(index);
    }
}
