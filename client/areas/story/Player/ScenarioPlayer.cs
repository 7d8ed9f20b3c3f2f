/*
 * Runs a story script from loading to the closing display. StartScriptFromAssetAsync chains the
 * steps: reset, load and parse, preload, execute, and fade out under the loading display. The
 * context is replaced by each reset, while the stage, message window and sound services are kept
 * and handed to the new one. Only one run is held at a time, and ResetState stops it.
 */
using Solvane.Quorin.Data.Scenario;
using Solvane.Quorin.Features.Scripting;
using Solvane.Quorin.Features.Scripting.Implementation;
using Solvane.Quorin.Features.Scripting.Operations.Interactive;
using Solvane.Quorin.Features.UI.Loadings;
using Talmet.Core;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Scenario.Scripts;

/// <summary>Plays one story at a time on a stage, and remembers whether the reader likes them to go on by themselves.</summary>
public sealed class ScenarioPlayer : DisposableLogicBase
{
    public const string PrefsKeyIsAuto = "Scenario.ScenarioPlayer.IsAuto";

    private const float FadeSeconds = 0.75f;

    private static readonly Logger Logger = new(nameof(ScenarioPlayer));

    /// <summary>
    /// Holds the current run. Setting it disposes the run before, and null only stops.
    /// </summary>
    private readonly SerialDisposable running = new();
    private DateTime startedAt;

    public ScenarioPlayer(SolvaneScriptingStageService stageService)
    {
        StageService = stageService;
        running.AddTo(LifetimeDisposables);
        // Fires at once with the saved value, when there is no context yet; hence the null check.
        // Later changes reach the running story and the preferences.
        IsAuto.Subscribe(isAuto =>
        {
            Context?.IsAuto.Value = isAuto;
            Preferences.SetInt(PrefsKeyIsAuto, isAuto ? 1 : 0);
        }).AddTo(LifetimeDisposables);
    }

    public SolvaneScriptingStageService StageService { get; }

    public SolvaneScriptingMessageWindowService MessageWindowService { get; } = new();

    public SolvaneScriptingSoundService SoundService { get; } = new();

    /// <summary>A new one for each run.</summary>
    public SolvaneInterpreterContext? Context { get; private set; }

    public ScenarioProgress ScenarioProgress { get; } = new();

    /// <summary>The last line was read, or the reader has skipped the rest. What follows leads away by itself.</summary>
    public bool IsOver { get; private set; }

    /// <summary>
    /// Off if nothing was saved.
    /// </summary>
    public ReactiveProperty<bool> IsAuto { get; } = new(Preferences.GetInt(PrefsKeyIsAuto, 0) == 1);

    /// <summary>
    /// Counts rows, not kinds of operation: an item shown twice adds 2.
    /// </summary>
    public static int CountInteraction(InterpreterContext ctx, IEnumerable<ScriptingInstruction> operations) =>
        operations.Count(instruction => ctx.OperationRegistry.Lookup(instruction).Operation is IUserInteractionRequired);

    public void Initialize()
    {
        SoundService.AddTo(LifetimeDisposables);
        StageService.Initialize();
        MessageWindowService.OnUserInteractionWaiting.Subscribe(_ => ScenarioProgress.Current.Value++).AddTo(LifetimeDisposables);
    }

    public IObservable<Unit> PreparePlayerAsync() => FaceTypeMasterCache.FetchAsync();

    /// <summary>Ends below the loading display. A run that is reset gives nothing more.</summary>
    public IObservable<Unit> StartScriptFromAssetAsync(QuorinDynamicAsset<string> asset) => Observable.Create<Unit>(observer =>
        running.Disposable = PrepareStartScriptAsync()
            .Do(_ => SoundService.Setup())
            .SelectMany(_ => LoadScriptFromAssetAsync(asset))
            .SelectMany(PreloadAsync)
            .SelectMany(ExecuteScriptAsync)
            .SelectMany(_ => FixupAsync())
            .Do(result => Logger.Info($"Script Executed. Elapsed={SystemClock.Now - startedAt}, Result={result}"))
            .Subscribe(observer));

    /// <summary>
    /// The reset happens when this is called, not when the result is subscribed to.
    /// StartScriptFromAssetAsync thus stops the former run before it stores its own.
    /// </summary>
    public IObservable<Unit> PrepareStartScriptAsync()
    {
        ResetState();
        IsOver = false;
        // Written after the reset, which has just made a new context with no such value.
        Context!.GlobalVars[SolvaneInterpreterContext.PlayerNameKey] = ApplicationContext.Current.User.UserInfo?.Name.Value ?? "玩家";
        return Observable.ReturnUnit();
    }

    public IObservable<ScriptingInstruction[]> LoadScriptFromAssetAsync(QuorinDynamicAsset<string> asset)
    {
        Logger.Info($"Load Script: {asset}");
        // A missing text fails the stream and ends the run before anything is executed. Parsing
        // needs the context's registry, so the reset has to come first.
        return asset.LoadAsync().Select(text => ScriptingScriptParser.ParseScript(text ?? throw new FileNotFoundException($"There is no script {asset}."))
            .ToScriptingInstructions(Context!.OperationRegistry));
    }

    /// <summary>Fetches the effects and things that rows name, so that the story never waits for one.</summary>
    public IObservable<ScriptingInstruction[]> PreloadAsync(ScriptingInstruction[] instructions) =>
        Observable.WhenAll([.. instructions.Select(Preload)]).Select(_ => instructions);

    public IObservable<Unit> ExecuteScriptAsync(ScriptingInstruction[] scriptingInstructions)
    {
        startedAt = SystemClock.Now;
        ScenarioProgress.Total.Value = CountInteraction(Context!, scriptingInstructions);
        // The whole script becomes a function without parameters in the registry and is called
        // with the current context.
        var story = Context!.OperationRegistry.RegisterFunction("__AnonymousScript__", [], typeof(void), scriptingInstructions)(Context, []).ToUnit();
        // The screen is kept lit for as long as the story is subscribed to, and released when it
        // ends, fails or is stopped.
        return Observable.Using(Device.KeepScreenLit, _ => story);
    }

    public IObservable<Unit> FixupAsync()
    {
        // Set as soon as this is called, before the 0.75 s fade and the display have finished.
        IsOver = true;
        var display = LoadingDisplay.GetSceneChange();
        StoryEnding.Cover(display);
        return Observable.WhenAll(SoundService.FadeOutAllAsync(FadeSeconds), display.Show());
    }

    /// <summary>
    /// The stage is emptied only once the display is up and the sound has faded. IsOver stays true
    /// until the next start.
    /// </summary>
    public IObservable<Unit> Abort() => FixupAsync().Do(_ => ResetState());

    /// <summary>Stops the story and empties the stage.</summary>
    public void ResetState()
    {
        // Stopped first, so that what the run does on its end, such as taking a shaken object out
        // of its wrapper, comes before the stage is emptied.
        running.Disposable = null;
        Context?.Dispose();
        StageService.Cleanup();
        MessageWindowService.Cleanup();
        Context = new() { MessageWindowService = MessageWindowService, SoundService = SoundService, StageService = StageService };
        // The subscription in the constructor passes on changes only to the context of that
        // moment, so a new one needs the current value.
        Context.IsAuto.Value = IsAuto.Value;
        // Stand at 1 of 1 until ExecuteScriptAsync counts the total.
        ScenarioProgress.Current.Value = ScenarioProgress.Total.Value = 1;
    }

    public void PropagateClick() => MessageWindowService.PropagateClick();

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        // The context changes with each reset and is not among the lifetime disposables, so it is
        // disposed here.
        Context?.Dispose();
        Context = null;
    }

    /// <summary>
    /// Matches rows whose first argument is a string, whatever follows it. Other rows give a stream
    /// that is done at once, so they do not hold up WhenAll.
    /// </summary>
    private IObservable<Unit> Preload(ScriptingInstruction instruction) => (Context!.OperationRegistry.Lookup(instruction).Operation, instruction.Arguments) switch
    {
        (EffectOperationBase, [string name, ..]) => ScenarioEffectMasterCache.ByName[name].Asset.LoadAssetAsync<SceneObject>().ToUnit(),
        (ShowItemOperation, [string id, ..]) => ScenarioItemMasterCache.ById[id].Asset.LoadSpriteAsync().ToUnit(),
        _ => Observable.ReturnUnit(),
    };
}
