using Solvane.Quorin.Features.Effect;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>The steps of a summon, which its clip calls in the order that it likes.</summary>
public enum SpectacleSkillEffectAnimationTriggerType
{
    BeginBlackOut = 0,
    SwitchToUniqueCamera = 1,
    BeginAvatarMotion = 2,
    SetBurstTrigger = 3,
    HideAvatar = 4,
    BeginSpectacleMotion = 5,
    ShowSkillName = 6,
    SwitchToFieldCamera = 7,
}

public sealed class SpectacleSkillEffectAnimationTrigger : SingleValueAnimationTriggerBase<SpectacleSkillEffectAnimationTriggerType>
{
    private readonly Subject<float> cameraMoves = new();

    public IObservable<float> OnBeginCameraMoveToUser => cameraMoves;

    /// <summary>Clips call the steps by their names.</summary>
    public void Trigger(string step) => Trigger(Enum.Parse<SpectacleSkillEffectAnimationTriggerType>(step));

    public void BeginCameraMoveToUser(float duration) => cameraMoves.OnNext(duration);
}

/// <summary>The parts of a summon's stage.</summary>
public sealed class SpectacleSkillEffectController : ScriptComponent
{
    /// <summary>Where the summoned character stands.</summary>
    [Stored]
    public SceneObject SpectacleRoot { get; set; } = null!;

    /// <summary>Holds what is seen behind the command panel meanwhile.</summary>
    [Stored]
    public SceneObject? DownBackgoundEffectRoot { get; set; }

    [Stored]
    public SceneObject UniqueCameraShakeRoot { get; set; } = null!;

    [Stored]
    public Camera UniqueCamera { get; set; } = null!;

    [Stored]
    public BoneFollowerForCamera BoneFollower { get; set; } = null!;

    [Stored]
    public SpectacleSkillEffectAnimationTrigger AnimationTrigger { get; set; } = null!;

    /// <summary>Shakes the camera when it has reached the summoner.</summary>
    [Stored]
    public AnimationClip? CameraEffect { get; set; }

    [Stored]
    public float BackgroundRiseDistance { get; set; } = 2;

    [Stored]
    public float BackgroundRiseDuration { get; set; } = 0.5f;

    [Stored]
    public EasingSettings CameraMoveToUserEasing { get; set; } = new();

    [Stored]
    public EasingSettings BackgroundRiseEasing { get; set; } = new();
}
