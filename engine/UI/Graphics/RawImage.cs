namespace Engine;

/// <summary>Shows a texture, or a rectangle of it.</summary>
public class RawImage : MaskableGraphic
{
    [Stored]
    public Texture? Texture
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                SetMaterialDirty();
            }
        }
    }

    /// <summary>The part that is shown, in fractions of the texture; beyond 1 it repeats if the texture does.</summary>
    [Stored]
    public Rect UvRect
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                SetVerticesDirty();
            }
        }
    } = new(0, 0, 1, 1);

    public override Texture? MainTexture => Texture;

    public override void SetNativeSize()
    {
        if (Texture.Alive() is { } texture)
        {
            RectTransform.AnchorMax = RectTransform.AnchorMin;
            RectTransform.SizeDelta = new Vector2(texture.Width, texture.Height) * UvRect.Size;
        }
    }

    protected override void FillMesh(VertexHelper helper) => helper.AddRect(RectTransform.Rect, UvRect, Color);
}
