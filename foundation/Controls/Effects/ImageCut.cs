namespace Talmet.Quorin.Components.UI;

/// <summary>Shows only a part of a simple image, at the place where it is in the whole.</summary>
public sealed class ImageCut : UIComponentBase, IMeshModifier
{
    [Stored]
    private Vector2 _min = Vector2.Zero;

    [Stored]
    private Vector2 _max = Vector2.One;

    public Graphic? Graphic => field.Alive() ?? (field = GetComponent<Graphic>());

    /// <summary>The lower left corner of what is kept, in shares of the rectangle.</summary>
    public Vector2 Min
    {
        get => _min;
        set => Set(ref _min, value);
    }

    /// <summary>The upper right corner of what is kept, in shares of the rectangle.</summary>
    public Vector2 Max
    {
        get => _max;
        set => Set(ref _max, value);
    }

    public void ModifyMesh(VertexHelper helper)
    {
        if (Min.X <= 0 && Min.Y <= 0 && Max.X >= 1 && Max.Y >= 1)
        {
            return;
        }

        if (Max.X <= Min.X || Max.Y <= Min.Y || helper.VertexCount == 0)
        {
            helper.Clear();
            return;
        }

        // The picture may be one of many in its texture, so its corner's coordinates aren't 0 and 1.
        var (first, last) = (helper[0].Uv0, helper[0].Uv0);
        for (var i = 1; i < helper.VertexCount; i++)
        {
            (first, last) = (Vector2.Min(first, helper[i].Uv0), Vector2.Max(last, helper[i].Uv0));
        }

        var rect = RectTransform.Rect;
        for (var i = 0; i < helper.VertexCount; i++)
        {
            var place = Min + ((Max - Min) * (helper[i].Uv0 - first) / (last - first));
            helper[i] = helper[i] with
            {
                Position = new(rect.Min + (rect.Size * place), helper[i].Position.Z),
                Uv0 = first + ((last - first) * place),
            };
        }
    }

    private void Set(ref Vector2 corner, Vector2 value)
    {
        const float Tolerance = 1e-5f;
        if (Vector2.Distance(corner, value) >= Tolerance)
        {
            corner = value;
            Graphic?.SetAllDirty();
        }
    }
}
