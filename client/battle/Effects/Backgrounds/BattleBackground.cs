using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>The scenery of a battle: layers that move on at different speeds when the party runs to the next wave.</summary>
public sealed class BattleBackground : ScriptComponent
{
    public const float WaveNearBackgroundFadeInSeconds = 0.3f;
    public const float WaveNearBackgroundFadeOutSeconds = 1;

    private readonly CompositeDisposable fades = [];
    private BattleBackgroundInvisible[] invisibles = [];

    [Stored]
    public float ScrollDurationInSecond { get; set; } = 1;

    private BattleBackgroundScroller[] Layers => field ??= GetComponentsInChildren<BattleBackgroundScroller>(includeInactive: true);

    private BattleBackgroundScroller MiddleLayer => Layers.First(static layer => layer.IsMiddleLayer);

    /// <param name="cloneTemplate">Off for a backdrop that never scrolls.</param>
    public void Initialize(float orthographicSize, bool cloneTemplate)
    {
        foreach (var layer in Layers)
        {
            layer.Initialize(this, orthographicSize, cloneTemplate);
        }

        var scale = MiddleLayer.BackgroundImages[0].SpriteScale;
        Transform.LocalScale = new(scale, scale, 1);
        invisibles = GetComponentsInChildren<BattleBackgroundInvisible>(includeInactive: true);
        Array.ForEach(GetComponentsInChildren<BattleBackgroundLowPowerMode>(includeInactive: true), static part => part.SceneObject.SetActive(!ApplicationContext.Current.IsPowerSavingMode));
    }

    public IObservable<Unit> Scroll() => Observable.WhenAll(Array.ConvertAll(Layers, static layer => layer.Scroll()));

    public void ScrollImmediate() => Array.ForEach(Layers, static layer => layer.ScrollImmediate());

    /// <summary>How far the ground moves in one scroll, in units of the field.</summary>
    public float GetMiddleScrollSize() => MiddleLayer.GetScrollSize() * Transform.LocalScale.X;

    public void ShowInvisibles() => Array.ForEach(invisibles, static part => part.SceneObject.SetActive(true));

    public void HideInvisibles() => Array.ForEach(invisibles, static part => part.SceneObject.SetActive(false));

    public void FadeOutInvisibles(float fadeOutSeconds)
    {
        fades.Clear();
        foreach (var picture in InvisiblePictures())
        {
            TweenSpriteRendererAlpha.Add(picture.SceneObject, fadeOutSeconds, 0).OnCompleteAsObservable().Subscribe(_ => picture.enabled = false).AddTo(fades);
        }
    }

    public void FadeInInvisibles(float fadeInSeconds)
    {
        fades.Clear();
        ShowInvisibles();
        foreach (var picture in InvisiblePictures())
        {
            (picture.enabled, picture.Color) = (true, picture.Color.WithAlpha(0));
            TweenSpriteRendererAlpha.Add(picture.SceneObject, fadeInSeconds, 1);
        }
    }

    protected override void OnDestroyed() => fades.Dispose();

    /// <summary>Those out of sight too: the next scroll may bring them in.</summary>
    private IEnumerable<SpriteRenderer> InvisiblePictures() =>
        invisibles.SelectMany(static part => part.GetComponentsInChildren<SpriteRenderer>(includeInactive: true));
}

/// <summary>Marks scenery so near that it would hide the fighters. It is seen only while they run.</summary>
public sealed class BattleBackgroundInvisible : ScriptComponent;

/// <summary>Marks scenery that stays away while the player saves power.</summary>
public sealed class BattleBackgroundLowPowerMode : ScriptComponent;
