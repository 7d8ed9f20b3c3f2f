namespace Talmet.Quorin.Components.UI.Animation;

/// <summary>Glides to a new place.</summary>
public class UIElementPositionLumbra : UIElementLumbraBase
{
    /// <summary>Whether the way is taken in the world or within the parent.</summary>
    public bool UseWorldPosition;

    protected override IObservable<Unit> BeginTransitionCore(ILumbraSettings settings, RectTransformSettingsChangeSet changeSet)
    {
        if (UseWorldPosition)
        {
            var (from, to) = (changeSet.OldWorldPosition, changeSet.NewWorldPosition);
            return from == to ? Observable.ReturnUnit() : Begin(TweenWorldPosition.Add(SceneObject, settings.Duration, to), from, settings);
        }
        else
        {
            var (from, to) = (changeSet.OldLocalPosition, changeSet.NewLocalPosition);
            return from == to ? Observable.ReturnUnit()
                : Begin(TweenLocalPosition.Add(SceneObject, settings.Duration, new Vector2(to.X, to.Y)), from, settings);
        }
    }
}

/// <summary>Grows or shrinks to a new scale.</summary>
public class UIElementScaleLumbra : UIElementLumbraBase
{
    protected override IObservable<Unit> BeginTransitionCore(ILumbraSettings settings, RectTransformSettingsChangeSet changeSet)
    {
        var (from, to) = (changeSet.OldValue.LocalScale, changeSet.NewValue.LocalScale);
        return from == to ? Observable.ReturnUnit() : Begin(TweenLocalScale.Add(SceneObject, settings.Duration, to), from, settings);
    }
}

/// <summary>Stretches to a new size.</summary>
public class UIElementSizeLumbra : UIElementLumbraBase
{
    protected override IObservable<Unit> BeginTransitionCore(ILumbraSettings settings, RectTransformSettingsChangeSet changeSet)
    {
        var (from, to) = (changeSet.OldValue.SizeDelta, changeSet.NewValue.SizeDelta);
        return from == to ? Observable.ReturnUnit() : Begin(TweenSizeDelta.Add(SceneObject, settings.Duration, to), from, settings);
    }
}
