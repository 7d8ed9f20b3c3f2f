/*
 * Blends clips through channels, one for each pair of object and member name, so that clips which
 * name the same member meet in one place. Bind resolves a clip's tracks at its first use and keeps
 * the result; Mix sends each track to its channel, and EndLayer closes a layer. Begin, Apply and
 * Restore pass straight on to the channels. Set takes a shorter way and hands over one clip's
 * values without any layer.
 */
namespace Engine;

/// <summary>
/// Plays several clips on one object and all below it, one over the other. A member that no clip moves any longer gets its own value back.
/// </summary>
internal sealed class ClipMixer(SceneObject root) : IClipMixer
{
    private readonly Dictionary<AnimationClip, BoundTrack[]> bound = [];
    private readonly Dictionary<(SceneObject Item, string Member), Channel> byMember = [];
    private readonly List<Channel> channels = [];
    /// <summary>
    /// Numbers the calls of Mix, starting at 1, which leaves 0 for EndLayer as a number that stands
    /// for no clip.
    /// </summary>
    private int clips;

    public void Begin()
    {
        foreach (var channel in channels)
        {
            channel.Begin();
        }
    }

    public void BeginLayer()
    {
        foreach (var channel in channels)
        {
            channel.BeginLayer();
        }
    }

    public void Mix(AnimationClip clip, float time, float weight)
    {
        clips++;
        foreach (ref readonly var track in Bind(clip).AsSpan())
        {
            track.Channel?.Mix(track, time, weight, clips);
        }

        if (weight < 1)
        {
            // Goes to every channel, also to those that this clip has no track for.
            Fade(weight, clips);
        }
    }

    public void EndLayer(float weight)
    {
        if (weight < 1)
        {
            // A layer of weight .25 passes .75 here, the share that is left for what lies below.
            Fade(1 - weight, 0);
        }
    }

    public void Apply()
    {
        foreach (var channel in channels)
        {
            channel.Apply();
        }
    }

    public void Restore()
    {
        foreach (var channel in channels)
        {
            channel.Restore();
        }
    }

    /// <summary>Holds no clip any longer. What they have moved still gets its own value back.</summary>
    public void Forget() => bound.Clear();

    /// <summary>Sets what a clip moves once, without keeping anything for later.</summary>
    public void Set(AnimationClip clip, float time)
    {
        foreach (ref readonly var track in Bind(clip).AsSpan())
        {
            track.Channel?.Set(track, time);
        }
    }

    private void Fade(float weight, int clip)
    {
        foreach (var channel in channels)
        {
            channel.MixBelow(weight, clip);
        }
    }

    private BoundTrack[] Bind(AnimationClip clip)
    {
        if (!bound.TryGetValue(clip, out var tracks))
        {
            bound.Add(clip, tracks = Array.ConvertAll(clip.Tracks, Bind));
        }

        return tracks;
    }

    private BoundTrack Bind(ClipTrack track)
    {
        try
        {
            if (track.Find(root) is not { } found)
            {
                return new(track, null, null, null);
            }

            if (!byMember.TryGetValue((found.Item, track.Member), out var channel))
            {
                byMember.Add((found.Item, track.Member), channel = new(found.Item, found.Member));
                channels.Add(channel);
            }

            return NumberForms.Has(channel.Type)
                ? new(track, channel, track.FramesFor(channel.Type), null)
                : new(track, channel, null, track.ValuesFor(channel.Type));
        }
        catch (Exception exception) when (exception is FormatException or OverflowException or ArgumentException)
        {
            // The track without a channel is kept in bound like a good one, so a broken track is
            // not tried again at each Mix until Forget is called; Mix and Set skip it by its null
            // channel.
            track.Report(exception.Message);
            return new(track, null, null, null);
        }
    }
}
