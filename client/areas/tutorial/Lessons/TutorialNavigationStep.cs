using Solvane.Quorin.Features.UI.Controls;

namespace Solvane.Quorin.Areas.Tutorial.Presenters;

/// <summary>
/// One step of a lesson. While it is shown, the elements that its containers name lie above the darkness, and a tap on one of
/// their buttons leads on instead of doing what it does otherwise.
/// </summary>
public sealed class TutorialNavigationStep : ScriptComponent
{
    private readonly List<(Button Button, EventList Clicks)> hookedButtonPreviousStates = [];
    private readonly Subject<Unit> onContinueStep = new();

    /// <summary>Whether buttons lead on.</summary>
    [Stored]
    public bool EnableButtonHook { get; set; } = true;

    /// <summary>Whether the player can only look at the elements.</summary>
    public bool BlockInteraction { get; set; }

    public bool HasHookedButtons => hookedButtonPreviousStates.Count > 0;

    public bool IsShown { get; private set; }

    public UIElement UIElement => GetComponent<UIElement>()!;

    public TutorialNavigator TutorialNavigator => GetComponentInParent<TutorialNavigator>()!;

    public void Show()
    {
        if (IsShown)
        {
            throw new InvalidOperationException("ステップはすでに表示されています");
        }

        IsShown = true;
        UIElement.Visibility.Value = Visibility.Visible;
        foreach (var container in GetComponentsInChildren<SwapContainerElement>())
        {
            container.Content?.Show(container.TargetElement?.GetComponentInChildren<IPaperTile>() is not null);
        }

        LayoutScheduler.Instance.Layout($"{nameof(TutorialNavigationStep)}:{nameof(Show)}");
        foreach (var container in GetComponentsInChildren<SwapContainerElement>())
        {
            (container.BlockInteraction.Value, container.Swapped.Value) = (BlockInteraction, true);
            if (EnableButtonHook && container.TargetElement.Alive() is { } target)
            {
                Hook(target);
            }
        }
    }

    public void Hide()
    {
        IsShown = false;
        foreach (var container in GetComponentsInChildren<SwapContainerElement>())
        {
            container.Swapped.Value = false;
        }

        foreach (var (button, clicks) in hookedButtonPreviousStates)
        {
            button.Alive()?.OnClick = clicks;
        }

        hookedButtonPreviousStates.Clear();
        UIElement.Visibility.Value = Visibility.Collapsed;
    }

    /// <summary>Where the marker points; none for a step without one.</summary>
    public TutorialMarkerTarget? GetMarkerTarget() => GetComponentInChildren<TutorialMarkerTarget>(true);

    /// <summary>Names an element to lift that is only known now.</summary>
    public void SetSwapContainerElement(int index, UIElement target) =>
        GetComponentsInChildren<SwapContainerElement>(true).ToArray()[index].TargetElement = target;

    /// <summary>Tells once that the player has done what the step wants.</summary>
    public IObservable<Unit> OnContinueStepAsObservable() => onContinueStep.Take(1);

    private void Hook(UIElement target)
    {
        foreach (var button in target.GetComponentsInChildren<Button>(true))
        {
            hookedButtonPreviousStates.Add((button, button.OnClick));
            button.OnClick = new();
            button.OnClick.Add(() => onContinueStep.OnNext(Unit.Default));
        }
    }
}
