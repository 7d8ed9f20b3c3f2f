/// <summary>Lets particles that come without end run out.</summary>
public class LoopReleaseScript : ScriptComponent
{
    [Stored]
    public SceneObject[] LoopItem { get; set; } = [];

    public void LoopEnd() => Array.ForEach(LoopItem, static item => item.GetComponent<ParticleSystem>()?.IsLooping = false);
}
