namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>What a story runs in: stage, message window, sound, and the things that its script has named.</summary>
public sealed class SolvaneInterpreterContext : InterpreterContext
{
    public const string PlayerNameKey = "PlayerName";

    public SolvaneInterpreterContext(InterpreterStackFrame? parentFrame = null)
        : base(new(), parentFrame)
    {
        ScriptingOperations.Register(OperationRegistry);
        OperationRegistry.RegisterOperations();
    }

    public Dictionary<string, StagePlacementObject> DefinedObjects { get; } = [];

    public bool IsSkipping { get; set; }

    public ReactiveProperty<bool> IsAuto { get; } = new(false);

    public ReactiveProperty<float> Progress { get; } = new(0);

    public SolvaneScriptingMessageWindowService MessageWindowService { get; set; } = null!;

    public SolvaneScriptingStageService StageService { get; set; } = null!;

    public SolvaneScriptingSoundService SoundService { get; set; } = null!;

    /// <summary>What has gone with its layer counts as missing.</summary>
    public StagePlacementObject? Find(string objectId) => DefinedObjects.GetValueOrDefault(objectId).Alive() is { ParentLayer: not null } placed ? placed : null;

    public StageLayer Layer(string name) => StageService.GetLayer(name)!;

    protected override void DisposeCore(bool disposing)
    {
        Array.ForEach([.. StageService.Alive()?.GetLayers().Where(static layer => layer.IsAlive) ?? []], static layer => layer.RemoveAllChildren());
        (MessageWindowService, StageService, SoundService) = (null!, null!, null!);
        DefinedObjects.Clear();
        base.DisposeCore(disposing);
    }
}
