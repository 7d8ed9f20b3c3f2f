namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>The picture behind a story's words: a stack of layers, covered until the script has set its scene.</summary>
public class SolvaneScriptingStageService : ScriptComponent
{
    public const string CharacterLayer = "PrimaryStageSpineObjects";

    /// <summary>The height at which characters stand.</summary>
    public const float Floor = -3.323f;

    private const int OverlapTextOffset = 20000;

    private static readonly Logger Logger = new("SolvaneScriptingStage");

    private static readonly (string Name, int Order)[] Stack =
    [
        ("Background", 0), ("BackEffects", 500), ("PrimaryStageObjects", 1000), (CharacterLayer, 1000), ("EmotionStageObjects", 2000), ("UI", 3000),
        ("OverlapTextUnderEffects", 4000), ("Effects", 5000), ("CoverPanel", 6000), ("SceneChangeEffects", 9999), ("OverlapText", 10000),
    ];

    private readonly ReactiveCollection<StageLayer> layers = [];
    private bool isInitialized;

    [Stored]
    public UIElement StageCoverObject { get; set; } = null!;

    [Stored]
    public SceneObject StageArea { get; set; } = null!;

    [Stored]
    public int BaseOrderInLayer { get; set; }

    [Stored]
    public Camera StageRenderCamera { get; set; } = null!;

    /// <summary>The template of every figure.</summary>
    [Stored]
    public ScriptingSpineModel ScriptingSpineBaseModel { get; set; } = null!;

    /// <summary>How high a speaker hops.</summary>
    [Stored]
    public float PyokoHeight { get; set; }

    /// <summary>Seconds of each half of the hop.</summary>
    [Stored]
    public float PyokoDuration { get; set; }

    public ReactiveProperty<bool> IsReady { get; } = new(false);

    public void Initialize()
    {
        if (!Interlocked.Exchange(ref isInitialized, true))
        {
            IsReady.Not().SubscribeToShow(StageCoverObject).AddTo(this);
            Cleanup();
        }
    }

    /// <summary>Empties the stage and covers it.</summary>
    public void Cleanup()
    {
        CheckDisposed();
        IsReady.Value = false;
        Array.ForEach([.. layers], static layer => Destroy(layer.SceneObject));
        layers.Clear();
        PrepareLayers();
    }

    public void CheckDisposed()
    {
        if (!IsAlive)
        {
            throw new ObjectDisposedException(null, "Stageはすでに破棄されています");
        }
    }

    public void PrepareLayers()
    {
        Array.ForEach(Stack, layer => CreateLayer(layer.Name).Order.Value = layer.Order);
        GetLayer(CharacterLayer)!.Transform.LocalPosition = new(0, Floor, 0);
        GetLayer("OverlapText")!.BaseSortingOrderOffset.Value = OverlapTextOffset;
    }

    public StageLayer CreateLayer(string name)
    {
        var size = StageObjectRectangle.CreateScreenWorldPoint(StageRenderCamera).Size;
        var layer = StageLayer.Create(this, name, StageArea, size.X, size.Y);
        layers.Add(layer);
        UpdateOrder();
        return layer;
    }

    public StageLayer? GetLayer(string name) => layers.FirstOrDefault(layer => layer.LayerName == name);

    public IReadOnlyReactiveCollection<StageLayer> GetLayers() => layers;

    public void DestroyLayer(StageLayer layer)
    {
        layers.Remove(layer);
        layer.RemoveAllChildren();
        UpdateOrder();
    }

    /// <summary>Numbers layers and objects from back to front.</summary>
    public void UpdateOrder()
    {
        var next = BaseOrderInLayer;
        foreach (var layer in layers.OrderBy(static layer => layer.Order.Value))
        {
            layer.SortingOrder = next++ + layer.BaseSortingOrderOffset.Value;
            foreach (var placed in layer.PlacedObjects.OrderBy(static placed => placed.Order.Value))
            {
                placed.SortingOrder = next++;
            }
        }
    }

    /// <summary>Dims the other characters and lets this one hop.</summary>
    public IObservable<Unit> HighlightObject(SolvaneInterpreterContext ctx, string objectId)
    {
        var speaker = ctx.Find(objectId);
        if (speaker is not { Visible.Value: true })
        {
            Logger.Warning($"[HighlightObject] Object Not {(speaker is null ? "Found" : "Visible")}: {objectId}");
            return Observable.ReturnUnit();
        }

        foreach (var character in GetLayer(CharacterLayer)?.PlacedObjects.AsEnumerable() ?? [])
        {
            character.IsActive.Value = character == speaker;
        }

        return Rise(PyokoHeight).SelectMany(_ => Rise(-PyokoHeight));

        IObservable<Unit> Rise(float height) => speaker.IsAlive
            ? LocalYTween.Add(speaker.SceneObject, PyokoDuration, speaker.Transform.LocalPosition.Y + height).OnCompletion()
            : Observable.ReturnUnit();
    }
}
