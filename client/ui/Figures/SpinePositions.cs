/*
 * Gives places on a figure from its bones and from marker objects, multiplied by the present
 * scale. Markers are read once at construction, bones at each call, so only bone offsets move with
 * the animation. The Initial offsets are zero until CacheInitialPositions is called.
 */
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>Where effects, numbers and names stand on a figure: bones and markers, in the figure's own space and scale.</summary>
public sealed class SpinePositions(
    Skeleton skeleton,
    IReadOnlyReactiveProperty<float> scale,
    SceneObject? front,
    SceneObject? skillName,
    SceneObject? message) : DisposableLogicBase
{
    /// <summary>
    /// The right side reads the constructor's parameter; the rest of the class sees the field of
    /// the same name.
    /// </summary>
    private readonly Vector2 front = PlaceOf(front);
    private readonly Vector2 skillName = PlaceOf(skillName);
    private readonly Vector2 message = PlaceOf(message);

    public Bone? CenterBone => field ??= skeleton.FindBone("target_center");

    /// <summary>The shadow hangs on it.</summary>
    public Bone? BottomBone => field ??= skeleton.FindBone("shadow_C_01");

    /// <summary>
    /// A skeleton without a face bone uses its centre instead.
    /// </summary>
    public Bone? FaceBone => field ??= skeleton.FindBone("target_face") ?? CenterBone;

    /// <summary>
    /// The bone must exist, or reading the offset throws.
    /// </summary>
    public Vector2 CenterBoneOffset => PlaceOf(CenterBone!);

    public Vector2 BottomBoneOffset => PlaceOf(BottomBone!);

    public Vector2 FaceBoneOffset => PlaceOf(FaceBone!);

    public Vector2 FrontOffset => front * scale.Value;

    public Vector2 SkillNameOffset => skillName * scale.Value;

    public Vector2 MessageOffset => message * scale.Value;

    public Vector2 InitialCenterBoneOffset { get; private set; }

    public Vector2 InitialBottomBoneOffset { get; private set; }

    public Vector2 InitialFaceBoneOffset { get; private set; }

    /// <summary>Remembers the present places as those at rest.</summary>
    public void CacheInitialPositions() =>
        (InitialCenterBoneOffset, InitialBottomBoneOffset, InitialFaceBoneOffset) = (CenterBoneOffset, BottomBoneOffset, FaceBoneOffset);

    /// <summary>
    /// Front has no bone and gets the bottom one, though GetBoneOffset answers Front from its
    /// marker.
    /// </summary>
    public Bone? GetBone(GeneratePosition position) => position switch
    {
        GeneratePosition.Bottom or GeneratePosition.Front => BottomBone,
        GeneratePosition.Face => FaceBone,
        _ => CenterBone,
    };

    /// <summary>
    /// Front gives the same for both timings. Pairs not listed throw, so a caller that follows a
    /// bone should use GetBone.
    /// </summary>
    public Vector2 GetBoneOffset(GeneratePosition position, PositionTiming positionTiming) => (position, positionTiming) switch
    {
        (GeneratePosition.Center, PositionTiming.Current) => CenterBoneOffset,
        (GeneratePosition.Center, PositionTiming.Initial) => InitialCenterBoneOffset,
        (GeneratePosition.Bottom, PositionTiming.Current) => BottomBoneOffset,
        (GeneratePosition.Bottom, PositionTiming.Initial) => InitialBottomBoneOffset,
        (GeneratePosition.Face, PositionTiming.Current) => FaceBoneOffset,
        (GeneratePosition.Face, PositionTiming.Initial) => InitialFaceBoneOffset,
        (GeneratePosition.Front, PositionTiming.Current or PositionTiming.Initial) => FrontOffset,
        _ => throw new ArgumentException($"PositionTiming.Followな奴らはこのメソッド使わないで {positionTiming}"),
    };

    /// <summary>
    /// A missing marker counts as (0, 0).
    /// </summary>
    private static Vector2 PlaceOf(SceneObject? marker) =>
        marker.Alive()?.Transform.LocalPosition is { } place ? new(place.X, place.Y) : default;

    /// <summary>
    /// A bone at (0.5, 2) with scale 1.5 gives (0.75, 3). Flip plays no part here.
    /// </summary>
    private Vector2 PlaceOf(Bone bone) => new Vector2(bone.WorldX, bone.WorldY) * scale.Value;
}
