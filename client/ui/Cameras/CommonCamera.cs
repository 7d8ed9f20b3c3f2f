namespace Solvane.Quorin.Features.UI;

/// <summary>
/// The cameras that draw the canvases of all scenes. Built once from its template, it outlives them all.
/// </summary>
public class CommonCamera : ScriptComponent
{
    private static CommonCamera? instance;

    private bool isDuplicate;

    public static CommonCamera Instance
    {
        get
        {
            Initialize();
            return instance!;
        }
    }

    [Stored]
    public Camera MainUICamera { get; set; } = null!;

    /// <summary>Draws the popups that lie over everything.</summary>
    [Stored]
    public Camera OverlapCamera { get; set; } = null!;

    /// <summary>The camera of the battle field that is shown; set by the field.</summary>
    public Camera? FieldCamera { get => field.Alive(); private set; }

    public Camera[] AllCamera => [MainUICamera, OverlapCamera];

    public static void Initialize()
    {
        if (instance.Alive() is null)
        {
            var template = Resources.Load<SceneObject>("Prefabs/CommonCamera")
                ?? throw new FileNotFoundException("The template 'Prefabs/CommonCamera' is missing.");
            var rig = template.Copy();
            rig.Name = template.Name;
            instance = rig.GetComponent<CommonCamera>();
        }
    }

    public void SetFieldCamera(Camera? camera) => FieldCamera = camera;

    /// <summary>Draws a scene's canvases, unless the scene has cameras of its own.</summary>
    public void ApplyCameraToScene(SolvaneSceneBase? scene)
    {
        if (scene.Alive() is { UseCommonCamera: true })
        {
            ApplyCameraToScene(scene!.GetComponentsInChildren<Canvas>(true), isOverlap: false);
        }
    }

    /// <summary>Draws canvases that have no camera yet, if the camera sees their layers.</summary>
    public void ApplyCameraToScene(IEnumerable<Canvas> canvases, bool isOverlap)
    {
        var camera = isOverlap ? OverlapCamera : MainUICamera;
        foreach (var canvas in canvases.Where(IsFree))
        {
            if (camera.CullingMask.Contains(canvas.SceneObject.Layer))
            {
                canvas.WorldCamera = camera;
            }

            if (canvas.WorldCamera is not null)
            {
                canvas.Mode = CanvasMode.Camera;
            }
        }
    }

    public void RemoveSelf()
    {
        isDuplicate = true;
        EngineObject.Destroy(SceneObject);
    }

    protected override void OnAwake()
    {
        if (instance.Alive() is { } other && other != this)
        {
            RemoveSelf();
            return;
        }

        instance = this;
        SceneManager.KeepAlive(SceneObject);
    }

    private static bool IsFree(Canvas canvas) =>
        canvas.GetComponent<IgnoreCommonCamera>() is null
        && (canvas.WorldCamera.Alive() is not { } camera || camera.GetComponentInParent<CommonCamera>() is { isDuplicate: true });
}

/// <summary>Keeps a canvas away from the common cameras.</summary>
public class IgnoreCommonCamera : ScriptComponent;
