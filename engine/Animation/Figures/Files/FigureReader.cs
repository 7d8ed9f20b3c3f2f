using Engine.Drawing;

namespace Engine;

/// <summary>
/// Reads a figure from its drawing and from what files beside it add: see <see cref="FigureRig"/>. A file that only says
/// <c>&lt;Figure same="Other"/></c> gives another figure a second name.
/// </summary>
internal static class FigureReader
{
    public static SkeletonData Read(ContentFile file)
    {
        if (FigureRig.FindOther(file) is { } other)
        {
            return other;
        }

        var rig = FigureRig.Open(file);
        var art = new SvgFigure(rig.Art);
        var frame = new FigureFrame(rig, art.Joints);
        var pictures = new FigurePictures(rig, frame, art);
        return new(Path.GetFileName(file.Path), frame.Bones, pictures.Slots, pictures.Skin, FindClips(rig))
        {
            IsMirrored = frame.IsMirrored,
            Habits = [.. rig.All("Habit", "clip").Select(node => node.Load<AnimationClip>(node.Require("clip")))],
            Sways = [.. frame.Sways],
        };
    }

    /// <summary>All clips in the folders that the rig names. Of equal names the first counts, so a figure's own come before the common ones.</summary>
    private static IEnumerable<AnimationClip> FindClips(FigureRig rig) => rig.AllNames("clips")
        .SelectMany(folder => rig.File.Folder.PathsFor(typeof(AnimationClip), folder))
        .Select(rig.File.Folder.Load<AnimationClip>).OfType<AnimationClip>().DistinctBy(clip => clip.Name);
}
