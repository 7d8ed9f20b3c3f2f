using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Features.Cameras;

/// <summary>Lets the first of the cameras that all scenes share draw the canvas beside it, if one sees its layer.</summary>
[RequiresComponent(typeof(Canvas))]
public sealed class CanvasCameraSetter : ScriptComponent
{
    public void SetCameraToCanvas()
    {
        if (GetComponent<IgnoreCommonCamera>() is not null)
        {
            return;
        }

        var canvas = GetComponent<Canvas>()!;
        if (Array.Find(CommonCamera.Instance.AllCamera, camera => camera.CullingMask.Contains(SceneObject.Layer)) is { } camera)
        {
            canvas.WorldCamera = camera;
        }

        if (canvas.WorldCamera.Alive() is not null)
        {
            canvas.Mode = CanvasMode.Camera;
        }
    }

    protected override void OnAwake() => SetCameraToCanvas();
}

/// <summary>Lets a camera see as much as another one.</summary>
public sealed class OrthographicSizeSync : ScriptComponent
{
    [Stored]
    private Camera? SourceCamera { get; set; }

    protected override void OnLateUpdate()
    {
        if (SourceCamera.Alive() is { } source)
        {
            GetComponent<Camera>()!.OrthographicSize = source.OrthographicSize;
        }
    }
}

/// <summary>Marks the camera of the field before quests.</summary>
public sealed class QuestFieldCamera : ScriptComponent;
