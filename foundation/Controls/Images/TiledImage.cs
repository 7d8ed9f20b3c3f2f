namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>Repeats a picture one way, scaled so that one tile fills the other way.</summary>
[RequiresComponent(typeof(Image))]
public sealed class TiledImage : UIElement
{
    private Vector logicalScale = Vector.One;

    /// <summary>The width of a tile in pixels of the sprite.</summary>
    [Stored]
    public float SourceWidth { get; set; }

    /// <summary>The height of a tile in pixels of the sprite.</summary>
    [Stored]
    public float SourceHeight { get; set; }

    /// <summary>The way in which the tiles repeat.</summary>
    [Stored]
    public Orientation Orientation { get; set; } = Orientation.Vertical;

    public override Vector LogicalScale => logicalScale;

    /// <summary>Has the object's image repeat its sprite and takes over the size of a tile.</summary>
    public void Adjust()
    {
        var image = SceneObject.GetOrAddComponent<Image>();
        image.Type = ImageType.Tiled;
        if (image.Sprite is { } sprite)
        {
            (SourceWidth, SourceHeight) = (sprite.Size.X, sprite.Size.Y);
        }
    }

    protected override Size ArrangeOverride(Size finalSize, ArrangeContext context)
    {
        var (room, tile) = Orientation == Orientation.Vertical ? (finalSize.Width, SourceWidth) : (finalSize.Height, SourceHeight);
        if (tile != 0 && logicalScale.X != room / tile)
        {
            logicalScale = new(room / tile, room / tile);
            InvalidateConvert();
        }

        return base.ArrangeOverride(finalSize, context);
    }
}
