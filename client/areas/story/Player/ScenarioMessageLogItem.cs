/*
 * Holds one story line and the state of its typing, which views follow through reactive
 * properties. StartPeroperoAsync waits, raises VisibleLength with each tick, and ends by showing
 * the full text and setting IsPeroperoCompleted.
 */
using Solvane.Quorin.Data.Scenario;
using Solvane.Quorin.Features.Scripting.Implementation;

namespace Solvane.Quorin.Areas.Scenario.Scripts;

/// <summary>A line of a story, which is typed out character by character.</summary>
public sealed class ScenarioMessageLogItem(
    IObservable<Unit> clickObservable, string objectId, string message, string template, StageObjectPosition position,
    float? characterIntervalMilliseconds, string? nameLabel, string? iconId)
{
    private readonly ReactiveProperty<bool> isPeroperoCompleted = new(false);
    private readonly ReactiveProperty<int> visibleLength = new(0);

    /// <summary>Whether it is typed out.</summary>
    public IReadOnlyReactiveProperty<bool> IsPeroperoCompleted => isPeroperoCompleted;

    public IReadOnlyReactiveProperty<int> VisibleLength => visibleLength;

    public string ObjectId { get; } = objectId;

    /// <summary>
    /// The given label wins, then the character's description, then the bare id, so there is a name
    /// even for a speaker not in the table.
    /// </summary>
    public string NameLabel { get; } = nameLabel ?? ScenarioCharacterMasterCache.ByName.GetValueOrDefault(objectId)?.Description ?? objectId;

    public string Message => message;

    public string Template => template;

    public IObservable<Sprite?> ThumbImage { get; } = ScenarioCharacterMasterCache.ByName[iconId ?? objectId].Icon.LoadSpriteAsync();

    public IObservable<Unit> OnClickAsObservable => clickObservable;

    /// <summary>Where the speaker stood.</summary>
    public StageObjectPosition Position => position;

    /// <summary>
    /// An empty message gives -1.
    /// </summary>
    public int MaxTextIndex => message.Length - 1;

    public float? CharacterIntervalMilliseconds => characterIntervalMilliseconds;

    /// <summary>Whether it is the newest.</summary>
    public ReactiveProperty<bool> IsCurrent { get; } = new(true);

    /// <summary>A tap shows all of it at once.</summary>
    public IObservable<Unit> StartPeroperoAsync(int delayMilliseconds, int intervalMilliseconds) => Observable.Timer(delayMilliseconds / 1000.0)
        .SelectMany(_ => Observable.Interval((characterIntervalMilliseconds ?? intervalMilliseconds) / 1000.0).Take(message.Length))
        .TakeUntil(clickObservable)
        .Do(tick => visibleLength.Value = (int)tick)
        .LastOrDefaultAsync()
        .Do(_ =>
        {
            // Ticks count from 0, so five characters only reach 4 by ticking; this adds the last.
            // It also runs after a tap or an empty message, as LastOrDefaultAsync still yields a
            // value. The length is set before the flag, so those who see the flag find the whole
            // text.
            visibleLength.Value = message.Length;
            isPeroperoCompleted.Value = true;
        })
        .ToUnit();
}
