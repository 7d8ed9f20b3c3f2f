using System.Collections;
using Solvane.Quorin.Areas.Scenario.Scripts;

namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>The lines and choices of a story, and what makes it go on: a tap, or time in auto mode.</summary>
public sealed class SolvaneScriptingMessageWindowService
{
    public const int CharacterIntervalMilliseconds = 25;

    private const string PlayerNameMarker = "※玩家※※";

    private readonly Subject<Unit> userInteraction = new();
    private readonly Subject<Unit> userInteractionWaiting = new();
    private readonly Subject<Unit> clicks = new();
    private readonly Subject<int> choices = new();

    /// <summary>The oldest first.</summary>
    public ReactiveCollection<ScenarioMessageLogItem> MessageOperationsLog { get; } = [];

    public ReactiveCollection<string> ChooseItems { get; } = [];

    public ReactiveProperty<bool> IsChooserVisible { get; } = new(false);

    /// <summary>Milliseconds that a line stays in auto mode.</summary>
    public int WaitTimeForNextMessage { get; set; } = 1000;

    public IObservable<Unit> OnUserInteraction => userInteraction;

    public IObservable<Unit> OnUserInteractionWaiting => userInteractionWaiting;

    public IObservable<Unit> ShowMessage(
        SolvaneInterpreterContext ctx, string objectId, string message, string? template, string? nameLabel, IObservable<Unit> voiceObservable, string? iconId)
    {
        MessageOperationsLog.LastOrDefault()?.IsCurrent.Value = false;
        var position = ctx.Find(objectId)?.Position.Value ?? StageObjectPosition.Center;
        var line = new ScenarioMessageLogItem(clicks, objectId, Personalize(ctx, message), template ?? "", position, CharacterIntervalMilliseconds, nameLabel, iconId);
        MessageOperationsLog.Add(line);
        return Observable.FromRoutine(() => WaitForReader(ctx, line, voiceObservable));
    }

    public IObservable<Unit> ClearMessages(SolvaneInterpreterContext ctx)
    {
        MessageOperationsLog.Clear();
        return Observable.ReturnUnit();
    }

    public IObservable<Unit> WaitUntilClick(SolvaneInterpreterContext ctx)
    {
        userInteractionWaiting.OnNext(Unit.Default);
        return clicks.Take(1).Do(userInteraction.OnNext);
    }

    public IObservable<int> ShowChooser(SolvaneInterpreterContext ctx, string[] items)
    {
        userInteractionWaiting.OnNext(Unit.Default);
        ChooseItems.Refill(items.Select(item => Personalize(ctx, item)));
        IsChooserVisible.Value = true;
        return choices.Take(1).Do(_ =>
        {
            userInteraction.OnNext(Unit.Default);
            IsChooserVisible.Value = false;
        });
    }

    public void PropagateClick() => clicks.OnNext(Unit.Default);

    public void PropagateChosenItem(int index) => choices.OnNext(index);

    public void Cleanup()
    {
        IsChooserVisible.Value = false;
        ChooseItems.Clear();
        MessageOperationsLog.Clear();
    }

    private static string Personalize(SolvaneInterpreterContext ctx, string text) =>
        text.Replace(PlayerNameMarker, $"{ctx.GlobalVars[SolvaneInterpreterContext.PlayerNameKey]}");

    /// <summary>The tap that completes the typing doesn't end the line; the next one does, in either mode.</summary>
    private IEnumerator WaitForReader(SolvaneInterpreterContext ctx, ScenarioMessageLogItem line, IObservable<Unit> voice)
    {
        userInteractionWaiting.OnNext(Unit.Default);
        yield return line.IsPeroperoCompleted.FirstAsync(static isTyped => isTyped).ToWait();
        var pause = ctx.IsAuto.Value ? Observable.WhenAll(Observable.Timer(WaitTimeForNextMessage / 1000.0).ToUnit(), voice) : Observable.ReturnUnit();
        yield return clicks.Merge(pause.SelectMany(_ => ctx.IsAuto.Where(static isAuto => isAuto).ToUnit())).Take(1).ToWait();
        userInteraction.OnNext(Unit.Default);
    }
}
