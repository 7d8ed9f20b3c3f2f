/*
 * Loads a camera clip ahead of time and plays it on the field camera when its moment comes, unless
 * something else has a claim on the camera.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Data.Effect;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>A clip on the field's camera. It gives way to an ultimate, which moves the camera itself.</summary>
public sealed class CameraEffect(TimeSpan startTime, int effectId, IBattleFieldPresenter field) : PresentationEffectBase(startTime)
{
    private AnimationClip? clip;

    public override IObservable<Unit> LoadAsync() => CameraEffectAssetMasterCache.ByEffectId[effectId].Asset.LoadAssetAsync<AnimationClip>()
        .Do(loaded => clip = loaded ?? throw new FileNotFoundException($"The clip of camera effect {effectId} is missing."))
        .ToUnit();

    protected override void Play()
    {
        // Asked at the moment of playing, since a member's waiting skill can change after loading.
        // One member with a waiting JobOugi is enough to drop the clip.
        if (!field.Model.IsCameraMoving && !field.Model.AllMembers().Any(static member => member.WaitingSkill.Value is { CommandSkillType: CommandSkillType.JobOugi }))
        {
            field.GetFieldCamera().SceneObject.GetOrAddComponent<ClipPlayer>().PlayOnly(clip);
        }
    }
}
