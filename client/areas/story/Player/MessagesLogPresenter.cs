/*
 * Adds a view for each story line, picks its template by name, and starts its entrance and typing.
 * New lines go in at the top and scroll the log there. When the reader scrolls away from the top,
 * a trigger is published.
 */
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Features.Audio;
using Talmet.Quorin.Components.UI.Controls.Primitives;
using Talmet.Quorin.Triggers;

namespace Solvane.Quorin.Areas.Scenario.Presenters;

/// <summary>The lines of a story, the newest on top.</summary>
public sealed class MessagesLogPresenter : SolvaneCollectionPresenterBase<ScenarioMessageLogItem>
{
    /// <summary>The reader has scrolled away from the newest lines.</summary>
    [Trigger]
    public const string UserInteractionMessagesScrolled = nameof(UserInteractionMessagesScrolled);

    private const float NearTop = 0.9f;

    /// <summary>
    /// Keyed by the name without its prefix: "MessageFrameLeft" is found as "Left", and plain
    /// "MessageFrame" under the empty key.
    /// </summary>
    private Dictionary<string, SceneObject> templateByName = [];

    [Stored]
    public PanelBase ItemContainer { get; set; } = null!;

    [Stored]
    public ScrollContentHost ScrollContentHost { get; set; } = null!;

    /// <summary>Named "MessageFrame", followed by what scripts call them.</summary>
    [Stored]
    public SceneObject[] Templates { get; set; } = [];

    protected override PanelBase Panel => ItemContainer;

    public override void Initialize(IReadOnlyReactiveCollection<ScenarioMessageLogItem> argument, SceneSharedParameters sceneShared)
    {
        // Filled before the base class starts, since SelectTemplate reads it for each line added.
        // Two templates of the same name make ToDictionary throw.
        templateByName = Templates.ToDictionary(static template => template.Name.Replace("MessageFrame", ""));
        base.Initialize(argument, sceneShared);

        // A log that fits its window has no position to speak of.
        var scroll = ScrollContentHost.ScrollRect;
        // The position is 1 at the top and 0 at the bottom. The content must exceed the window by
        // more than 1 unit.
        scroll.OnValueChangedAsObservable()
            .Where(place => place.Y < NearTop && scroll.Content!.Size.Y > ((RectTransform)scroll.Transform).Size.Y + 1)
            .SelectMany(_ => sceneShared.TriggerBroker.Publish(UserInteractionMessagesScrolled))
            .Subscribe()
            .AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// An unknown name falls back to the plain template, which therefore has to exist.
    /// </summary>
    protected override SceneObject SelectTemplate(ScenarioMessageLogItem item) => templateByName.GetValueOrDefault(item.Template) ?? templateByName[""];

    /// <summary>
    /// The collection's index is ignored; 0 puts the newest first.
    /// </summary>
    protected override void AddItem(ScenarioMessageLogItem model, int index) => base.AddItem(model, 0);

    protected override void OnAfterItemAdd(SceneObject presenter, ScenarioMessageLogItem model, int index)
    {
        var line = presenter.GetComponent<MessagesLogItemPresenterBase>()!;
        // Comes before the entrance, which reads the model set here.
        line.Initialize(model);
        line.AppearAndStartPeroperoAsync().Subscribe().AddTo(line);
        SolvaneAudioPlayer.SE.Play("SE_3000");
        ScrollContentHost.ScrollRect.VerticalNormalizedPosition = 1;
    }
}
