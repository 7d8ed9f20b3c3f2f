namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>One sheet of the stage, with the objects on it.</summary>
public sealed class StageLayer : ScriptComponent
{
    public string LayerName { get; private set; } = "";

    /// <summary>Ranks it among the layers.</summary>
    public ReactiveProperty<int> Order { get; } = new(0);

    public ReactiveProperty<int> BaseSortingOrderOffset { get; } = new(0);

    public ReactiveCollection<StagePlacementObject> PlacedObjects { get; } = [];

    public SolvaneScriptingStageService StageService { get; private set; } = null!;

    /// <summary>Of the screen, in units of the world.</summary>
    public float Width { get; private set; }

    public float Height { get; private set; }

    public int SortingOrder
    {
        get;
        set
        {
            field = value;
            GetComponent<Canvas>()?.SortingOrder = value;
        }
    }

    public static StageLayer Create(SolvaneScriptingStageService stageService, string name, SceneObject parent, float width, float height)
    {
        ArgumentException.ThrowIfNullOrEmpty(name);
        ArgumentNullException.ThrowIfNull(parent);
        var item = new SceneObject($"Layer: {name}") { Layer = parent.Layer };
        item.Transform.SetParent(parent.Transform, keepWorldPlace: false);
        var layer = item.AddComponent<StageLayer>();
        (layer.LayerName, layer.StageService, layer.Width, layer.Height) = (name, stageService, width, height);
        Observable.Merge(layer.Order, layer.BaseSortingOrderOffset, layer.PlacedObjects.ObserveCountChanged())
            .Subscribe(_ => stageService.UpdateOrder())
            .AddTo(layer);
        return layer;
    }

    /// <summary>Makes it a canvas before the stage's camera, for texts and pictures in pixels.</summary>
    public StageLayer AsCanvas()
    {
        var canvas = GetComponent<Canvas>() ?? SceneObject.AddComponent<Canvas>();
        (canvas.WorldCamera, canvas.Mode, canvas.SortingOrder) = (StageService.StageRenderCamera, CanvasMode.Camera, SortingOrder);
        return this;
    }

    public void RemoveAllChildren() => Array.ForEach([.. PlacedObjects], static placed => placed.Remove(removeFromLayer: true));
}
