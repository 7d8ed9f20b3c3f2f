namespace Talmet.Quorin.Components.UI;

/// <summary>How the results reach the engine's rectangle, whose y points up.</summary>
public partial class UIElement
{
    private Subject<RectTransformSettingsChangeSet>? afterConvert;

    /// <summary>The top left corner as the rectangle has it now.</summary>
    public virtual Vector Offset => new(RectTransform.OffsetMin.X, -RectTransform.OffsetMax.Y);

    /// <summary>The rectangle is made smaller by it and scaled up by it.</summary>
    public virtual Vector LogicalScale => Scale.Value;

    /// <summary>Whether anybody wants to know of changes.</summary>
    protected bool RequirePublishAfterConvert => afterConvert is not null;

    /// <summary>Writes the rectangles of this element and all below it, as far as they changed.</summary>
    public virtual void Convert(ConvertContext parentContext)
    {
        var change = ConvertForSelf(parentContext);
        ConvertForChildren(parentContext);
        if (change is not null)
        {
            PublishAfterConvert(change);
        }
    }

    public virtual void ConvertForChildren(ConvertContext parentContext)
    {
    }

    /// <summary>What to write, in the parent's space and before any scale.</summary>
    public RectTransformSettings ToRectTransformSettings()
    {
        var (offset, size, pivot) = (ArrangeOffset, RenderSize.Value, Pivot.Value);
        return new()
        {
            PivotX = pivot.X,
            PivotY = pivot.Y,
            AnchorMinY = 1,
            AnchorMaxY = 1,
            OffsetMinX = offset.X,
            OffsetMaxX = size.Width + offset.X,
            OffsetMinY = -offset.Y - size.Height,
            OffsetMaxY = -offset.Y,
            SizeDeltaX = size.Width,
            SizeDeltaY = size.Height,
            ScaleX = 1,
            ScaleY = 1,
            ScaleZ = 1,
        };
    }

    /// <summary>The scale that the rectangle needs below a parent of the given scale.</summary>
    public Vector GetAdjustedScale(Vector parentScale)
    {
        var scale = LogicalScale;
        return parentScale.X == 0 || parentScale.Y == 0 ? Vector.Zero : new(scale.X / parentScale.X, scale.Y / parentScale.Y);
    }

    /// <summary>Every rewriting of this element's rectangle, with the state before and after. It has a price; ask only where needed.</summary>
    public IObservable<RectTransformSettingsChangeSet> AfterConvertAsObservable() => afterConvert ??= new();

    protected void PublishAfterConvert(RectTransformSettingsChangeSet changeSet) => afterConvert?.OnNext(changeSet);

    protected virtual RectTransformSettings ConvertOverride(ConvertContext parentContext) => ToRectTransformSettings();

    /// <summary>Writes the element's own rectangle if it is due; answers the change if anybody wants to know.</summary>
    protected RectTransformSettingsChangeSet? ConvertForSelf(ConvertContext parentContext)
    {
        if (IsSuspendedConvert || !(ConvertDirty || parentContext.Force))
        {
            return null;
        }

        ConvertDirty = false;
        var settings = ConvertOverride(parentContext);
        ApplyScaleToRectTransformSettings(ref settings, parentContext);
        if (!RequirePublishAfterConvert)
        {
            settings.ApplicateToRectTransform(RectTransform);
            return null;
        }

        var (old, world, local) = (RectTransformSettings.FromRectTransform(RectTransform), RectTransform.Position, RectTransform.LocalPosition);
        settings.ApplicateToRectTransform(RectTransform);
        return new(
            old, RectTransformSettings.FromRectTransform(RectTransform), world, RectTransform.Position, local, RectTransform.LocalPosition);
    }

    /// <summary>Notes how far an element reaches beyond its room.</summary>
    private protected void SetExcess(ref Size excess, Size size, Size room)
    {
        var found = new Size(Math.Max(0, size.Width - room.Width), Math.Max(0, size.Height - room.Height));
        if (excess != found)
        {
            excess = found;
            InvalidateConvert();
        }
    }

    /// <summary>
    /// An element that is larger than its room starts where the room does. This moves it to the middle if it stands there.
    /// </summary>
    private protected void MoveToMiddle(ref RectTransformSettings settings, Size excess)
    {
        if (AdjustedHorizontalAlignment is UI.HorizontalAlignment.Center or UI.HorizontalAlignment.Stretch)
        {
            settings.OffsetMinX -= excess.Width / 2;
            settings.OffsetMaxX -= excess.Width / 2;
        }

        if (AdjustedVerticalAlignment is UI.VerticalAlignment.Center or UI.VerticalAlignment.Stretch)
        {
            settings.OffsetMinY += excess.Height / 2;
            settings.OffsetMaxY += excess.Height / 2;
        }
    }

    /// <summary>
    /// Turns the element's scale into a smaller rectangle with a larger scale, about its pivot, and takes out
    /// what the parent's scale adds.
    /// </summary>
    protected void ApplyScaleToRectTransformSettings(ref RectTransformSettings settings, ConvertContext context)
    {
        var (parent, own) = (context.ParentScale, LogicalScale);
        if (parent == Vector.One && own == Vector.One)
        {
            return;
        }

        if (parent.X == 0 || parent.Y == 0 || own.X == 0 || own.Y == 0)
        {
            (settings.SizeDeltaX, settings.SizeDeltaY, settings.ScaleX, settings.ScaleY) = (0, 0, 0, 0);
            return;
        }

        var (parentX, parentY, ownX, ownY) = (Math.Abs(parent.X), Math.Abs(parent.Y), Math.Abs(own.X), Math.Abs(own.Y));
        var pivotX = settings.OffsetMinX + (settings.SizeDeltaX * settings.PivotX);
        var pivotY = settings.OffsetMaxY + (settings.SizeDeltaY * (settings.PivotY - 1));
        var shiftX = ((settings.PivotX * settings.SizeDeltaX * (1 - parentX)) - (settings.OffsetMinX * (parentX - 1))) / parentX;
        var shiftY = (((1 - settings.PivotY) * settings.SizeDeltaY * (parentY - 1)) - (settings.OffsetMaxY * (parentY - 1))) / parentY;

        settings.OffsetMinX = shiftX + pivotX + ((settings.OffsetMinX - pivotX) / ownX);
        settings.OffsetMaxX = shiftX + pivotX + ((settings.OffsetMaxX - pivotX) / ownX);
        settings.OffsetMinY = shiftY + pivotY + ((settings.OffsetMinY - pivotY) / ownY);
        settings.OffsetMaxY = shiftY + pivotY + ((settings.OffsetMaxY - pivotY) / ownY);
        settings.SizeDeltaX /= ownX;
        settings.SizeDeltaY /= ownY;
        (settings.ScaleX, settings.ScaleY) = (own.X / parent.X, own.Y / parent.Y);
    }
}
