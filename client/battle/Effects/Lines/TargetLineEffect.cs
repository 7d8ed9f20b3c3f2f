/*
 * Stretches a bowed line from one figure's head to another's centre and places it anew on each
 * update. The line is made for reuse: TargetLineEffectEmitter calls Initialize once, then
 * ResetAndStart for each use. When the effect ends, the line reports to the emitter, which calls
 * Reset and keeps it for the next use.
 */
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>
/// The values are indices into colorLayers, so both must keep the same order.
/// </summary>
public enum TargetLineColor
{
    Red = 0,
    Yellow = 1,
    Blue = 2,
    Green = 3,
}

/// <summary>A bow of light from the head of who acts to whom it is meant for. It follows both while they move.</summary>
public sealed class TargetLineEffect : TalmetBehaviour
{
    private static readonly string[] colorLayers = ["RedMask", "YellowMask", "BlueMask", "GreenMask"];

    private EffectController controller = null!;
    private float depth;
    private Vector2 offsetOwnerHead;
    private Vector2 offsetTargetCenter;

    public SpineFigure? OwnerFigure { get; private set; }

    public SpineFigure? TargetFigure { get; private set; }

    public int OwnerId { get; private set; }

    public int TargetId { get; private set; }

    /// <summary>
    /// Must run before ResetAndStart and Reset, which use the controller without a null check.
    /// </summary>
    public void Initialize(TargetLineEffectEmitter emitter)
    {
        (controller, depth) = (GetComponent<EffectController>()!, emitter.CommonOffsetZ);
        controller.EndActionType = EffectEndActionType.Deactivate;
        controller.EndEffectAsObservable().Subscribe(_ => emitter.NotifyEndEffect(this)).AddTo(LifetimeDisposables);
    }

    public void ResetAndStart(int ownerId, SpineFigure ownerFigure, int targetId, SpineFigure targetFigure, TargetLineColor colorType)
    {
        Reset();
        (OwnerId, OwnerFigure, TargetId, TargetFigure) = (ownerId, ownerFigure, targetId, targetFigure);
        (offsetOwnerHead, offsetTargetCenter) = (ownerFigure.Positions.FaceBoneOffset, targetFigure.Positions.CenterBoneOffset);
        // The line is placed before it becomes active, so that it doesn't show up at its former
        // place.
        UpdateTransform();
        SceneObject.SetActive(true);
        for (var i = 0; i < colorLayers.Length; i++)
        {
            controller.SetAnimatorLayerWeight(colorLayers[i], i == (int)colorType ? 1 : 0);
        }

        controller.Play();
    }

    public void Reset()
    {
        if (controller.State.Value != EffectState.Stop)
        {
            controller.Stop(clear: false);
        }

        (OwnerId, OwnerFigure, TargetId, TargetFigure) = (0, null, 0, null);
        SceneObject.SetActive(false);
    }

    protected override void OnUpdate() => UpdateTransform();

    /// <summary>
    /// Offsets are meant for a figure that faces right: (1, 2) counts as (-1, 2) on one that faces
    /// left, before scaling.
    /// </summary>
    private static Vector2 PlaceOn(SpineFigure figure, Vector2 offset) =>
        figure.Transform.Position.AsVector2() + (offset with { X = figure.IsFacingRight() ? offset.X : -offset.X } * figure.Scale);

    private void UpdateTransform()
    {
        // When a figure is gone, the line keeps its last place.
        if (OwnerFigure.Alive() is not { } owner || TargetFigure.Alive() is not { } target)
        {
            return;
        }

        var origin = PlaceOn(owner, offsetOwnerHead);
        var way = PlaceOn(target, offsetTargetCenter) - origin;
        var angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        // Decides from both facings and the angle whether the bow is flipped over. Two figures
        // facing right with the target below, at -30 degrees, give a flip; at 30 degrees they
        // don't. The cast cuts towards zero, so -0.5 counts as 0 and 89.5 as 89.
        var bowsDown = (owner.IsFacingRight(), target.IsFacingRight(), (int)angle) is
            (true, true, < 0) or (true, false, > 89) or (false, false, >= 0) or (false, true, < 0 or > 89);
        // Short lines get a flatter bow: a length of 2 gives 0.8, lengths from 2.5 give 1, and
        // very short ones stop at 0.33.
        var height = Math.Clamp(way.Length() / 2.5f, 0.33f, 1);
        Transform.Position = new(origin + (way / 2), depth);
        Transform.LocalEulerAngles = new(0, 0, angle);
        Transform.LocalScale = new(way.Length() * -0.45f, bowsDown ? -height : height, 1);
    }
}
