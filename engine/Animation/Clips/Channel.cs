namespace Engine;

/// <summary>A member that clips move. It mixes what they want and gives the member its own value back when they leave it alone.</summary>
internal sealed class Channel(SceneObject item, Member member)
{
    private readonly bool isNumber = NumberForms.Has(member.Type);
    private Vector4 own;
    private Vector4 below;
    private Vector4 mixed;
    private object? ownValue;
    private object? belowValue;
    private object? value;
    private bool wasMoved;
    private bool isMoved;
    private bool isMovedInLayer;
    private int stamp;

    public Type Type => member.Type;

    /// <summary>Starts a frame from the member's own value.</summary>
    public void Begin()
    {
        wasMoved = isMoved;
        isMoved = false;
        (mixed, value) = (own, ownValue);
    }

    public void BeginLayer()
    {
        isMovedInLayer = false;
        (below, belowValue) = (mixed, value);
    }

    public void Mix(in BoundTrack track, float time, float weight, int clip)
    {
        if (!isMoved && !wasMoved)
        {
            TakeOwn();
        }

        isMoved = isMovedInLayer = true;
        stamp = clip;
        if (isNumber)
        {
            var wanted = NumberForms.Complete(track.Frames!.At(time), own);
            mixed = weight >= 1 ? wanted : Vector4.Lerp(mixed, wanted, weight);
        }
        else if (weight >= 0.5f)
        {
            value = track.Values![track.Track.IndexAt(time)];
        }
    }

    /// <summary>Moves towards what lies below the layer, if the clip that was mixed last leaves this member alone.</summary>
    public void MixBelow(float weight, int clip)
    {
        if (isMovedInLayer && stamp != clip)
        {
            mixed = Vector4.Lerp(mixed, below, weight);
            value = weight >= 0.5f ? belowValue : value;
        }
    }

    public void Apply()
    {
        if ((isMoved || wasMoved) && item.IsAlive)
        {
            Write(mixed, value);
        }
    }

    public void Set(in BoundTrack track, float time)
    {
        TakeOwn();
        Write(isNumber ? NumberForms.Complete(track.Frames!.At(time), own) : default, isNumber ? null : track.Values![track.Track.IndexAt(time)]);
    }

    /// <summary>Gives the member its own value back.</summary>
    public void Restore()
    {
        if (isMoved && item.IsAlive)
        {
            Write(own, ownValue);
        }

        isMoved = wasMoved = false;
    }

    private void TakeOwn()
    {
        if (isNumber)
        {
            own = mixed = below = member.Numbers;
        }
        else
        {
            ownValue = value = belowValue = member.Value;
        }
    }

    private void Write(Vector4 numbers, object? plain)
    {
        if (isNumber)
        {
            member.Numbers = numbers;
        }
        else if (!Equals(member.Value, plain))
        {
            member.Value = plain;
        }
    }
}

/// <summary>A track of a clip and the channel that it moves on one object; none if the object has no such member.</summary>
internal readonly record struct BoundTrack(ClipTrack Track, Channel? Channel, Keyframes? Frames, object?[]? Values);
