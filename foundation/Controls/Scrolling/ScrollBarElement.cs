using Talmet.Quorin.Components.UI.Internal;

namespace Talmet.Quorin.Components.UI.Controls.Primitives;

/// <summary>A scroll bar in the layout; its size is its own width and height.</summary>
[RequiresComponent(typeof(Scrollbar))]
public sealed class ScrollBarElement : UIElement
{
    private static readonly Color TrackColor = new(0, 0, 0, 0.2f);
    private static readonly Color ThumbColor = new(1, 1, 1, 0.7f);

    public Scrollbar Source => GetComponent<Scrollbar>()!;

    /// <summary>The side of the viewer on which the bar stands.</summary>
    [Stored]
    public Dock Dock { get; set; }

    public Orientation Orientation
    {
        get => Source.Direction is TrackDirection.LeftToRight or TrackDirection.RightToLeft ? Orientation.Horizontal : Orientation.Vertical;
        set => SetDirection(value, Reverse);
    }

    /// <summary>Whether the bar runs from right to left, or from top to bottom.</summary>
    public bool Reverse
    {
        get => Source.Direction is TrackDirection.RightToLeft or TrackDirection.TopToBottom;
        set => SetDirection(Orientation, value);
    }

    /// <summary>Gives the scroll bar a track and a thumb as far as it lacks them.</summary>
    public void InitializeComponent()
    {
        if (Source.TargetGraphic is null)
        {
            Source.TargetGraphic = GetComponent<Image>() ?? AddImage(SceneObject, TrackColor);
        }

        if (Source.HandleRect is null)
        {
            Source.HandleRect = (Transform.FirstChild<Image>() ?? CreateThumb()).RectTransform;
        }
    }

    private static Image AddImage(SceneObject item, Color color)
    {
        var image = item.AddComponent<Image>();
        (image.Type, image.Color) = (ImageType.Sliced, color);
        return image;
    }

    private Image CreateThumb()
    {
        var thumb = AddImage(new SceneObject("Scroll thumb", typeof(RectTransform)), ThumbColor);
        thumb.Transform.SetParent(Transform, keepWorldPlace: false);
        (thumb.RectTransform.OffsetMin, thumb.RectTransform.OffsetMax) = (Vector2.Zero, Vector2.Zero);
        return thumb;
    }

    private void SetDirection(Orientation orientation, bool reverse)
    {
        if (orientation is Orientation.Horizontal or Orientation.Vertical)
        {
            Source.Direction = (orientation, reverse) switch
            {
                (Orientation.Horizontal, false) => TrackDirection.LeftToRight,
                (Orientation.Horizontal, true) => TrackDirection.RightToLeft,
                (_, false) => TrackDirection.BottomToTop,
                _ => TrackDirection.TopToBottom,
            };
        }
    }
}
