/// <summary>Does what the clips of a skill ask for: particles by the bits of a number, cameras and the background.</summary>
public sealed class CallEvent : ScriptComponent
{
    private SceneObject? mainCamera;
    private Vector3 place;
    private bool wantsUniqueCamera;
    private bool wantsBackground;

    [Stored]
    public ParticleSystem?[] EffectSlot { get; set; } = [];

    /// <summary>The camera that has clips of its own.</summary>
    [Stored]
    public Camera? AnimationCamera { get; set; }

    [Stored]
    public SceneObject? UniqueCamera { get; set; }

    /// <summary>Where the object stands before its own camera.</summary>
    [Stored]
    public Vector3 Pivot { get; set; }

    [Stored]
    public SceneObject? BackGround { get; set; }

    public void NormalSkillEffect(float flags)
    {
        for (var i = 0; i < EffectSlot.Length; i++)
        {
            if (((int)flags & (1 << i)) != 0 && EffectSlot[i].Alive() is { } effect)
            {
                effect.Stop();
                effect.Clear();
                effect.Play();
            }
        }
    }

    public void CameraAnimation(float number) => AnimationCamera.Alive()?.GetComponent<ClipPlayer>()!.Play($"Cam{number}");

    public void UseUniqueCamera(float isOn) => wantsUniqueCamera = isOn >= 1;

    public void TransformBackGround(float isOn) => wantsBackground = isOn >= 1;

    protected override void OnStart() => (mainCamera, place) = (Camera.Main?.SceneObject, Transform.LocalPosition);

    protected override void OnUpdate()
    {
        BackGround.Alive()?.SetActive(wantsBackground);
        if (UniqueCamera.Alive() is { } own && mainCamera.Alive() is { } main && own.ActiveSelf != wantsUniqueCamera)
        {
            own.SetActive(wantsUniqueCamera);
            main.SetActive(!wantsUniqueCamera);
            Transform.LocalPosition = wantsUniqueCamera ? Pivot : place;
        }
    }
}
