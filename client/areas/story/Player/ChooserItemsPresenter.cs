/*
 * Builds a button for each answer in the collection and merges their choices into one stream of
 * indexes. The base class follows the collection and calls OnAfterItemAdd, which connects the new
 * button to ChooseItem.
 */
using Solvane.Quorin.Areas.Scenario.Scripts;

namespace Solvane.Quorin.Areas.Scenario.Presenters;

/// <summary>A button for each answer. In auto mode the first is pressed after a pause.</summary>
public sealed class ChooserItemsPresenter : SolvaneCollectionPresenterBase<string>
{
    private readonly Subject<int> selected = new();

    [Stored]
    public PanelBase ChooserItemsPanel { get; set; } = null!;

    [Stored]
    public ChooserItemPresenter TemplateButton { get; set; } = null!;

    public IObservable<int> OnItemSelectedAsObservable => selected;

    protected override PanelBase Panel => ChooserItemsPanel;

    /// <summary>
    /// Blocked because this overload lacks the player, without which auto mode could not be
    /// connected. The other overload calls the base version, not this one.
    /// </summary>
    public override void Initialize(IReadOnlyReactiveCollection<string> argument, SceneSharedParameters sceneShared) =>
        throw new InvalidOperationException("直接呼び出さないでください。");

    public void Initialize(IReadOnlyReactiveCollection<string> argument, SceneSharedParameters sceneShared, ScenarioPlayer scenarioPlayer)
    {
        base.Initialize(argument, sceneShared);
        var window = scenarioPlayer.MessageWindowService;
        // Auto mode is checked only when the chooser appears. The wait is in milliseconds, so 1500
        // gives 1.5 s. The button is looked up after it, and nothing happens if none is left.
        window.IsChooserVisible.Where(isVisible => isVisible && scenarioPlayer.IsAuto.Value)
            .SelectMany(_ => Observable.Timer(window.WaitTimeForNextMessage / 1000.0))
            .SelectMany(_ => Panel.GetComponentInChildren<ChooserItemPresenter>()?.SelectAsync() ?? Observable.Empty<Unit>())
            .Subscribe()
            .AddTo(LifetimeDisposables);
    }

    public void ChooseItem(int index) => selected.OnNext(index);

    protected override SceneObject SelectTemplate(string item) => TemplateButton.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, string model, int index)
    {
        var answer = presenter.GetComponent<ChooserItemPresenter>()!;
        answer.Initialize((index, model), SceneShared);
        // Tied to the button, so the subscription ends with it.
        answer.OnSelectedAsObservable().Subscribe(ChooseItem).AddTo(answer);
    }
}
