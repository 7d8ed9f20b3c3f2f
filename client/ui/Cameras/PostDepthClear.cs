namespace Solvane.Quorin.Features.Render;

/// <summary>Whatever later cameras draw lies before what the camera beside it has drawn, however near that was.</summary>
public sealed class PostDepthClear : ScriptComponent, ICameraListener
{
    private static readonly Material material = new(Shader.Find("Talmet/Solvane/ClearDepth")!);

    public void OnAfterRender() => GetComponent<Camera>()!.Fill(material);

    protected override void OnStart()
    {
        if (GetComponent<Camera>() is null)
        {
            Destroy(this);
        }
    }
}
