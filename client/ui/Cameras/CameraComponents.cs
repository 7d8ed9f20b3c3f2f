using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Features.Cameras;

/// <summary>Lets the cameras that all scenes share draw the canvas beside it.</summary>
[RequiresComponent(typeof(Canvas))]
public sealed class CanvasCameraSetter : ScriptComponent
{
    public void SetCameraToCanvas() => CommonCamera.Instance.ApplyCameraToScene([GetComponent<Canvas>()!], isOverlap: false);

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
