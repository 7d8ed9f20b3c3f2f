namespace Solvane.Quorin.Features.Render;

/// <summary>The background that its screen wants. Of all that are enabled the newest counts.</summary>
public class BackgroundSetter : ScriptComponent
{
    /// <summary>For a screen in front of another one's scenery one waits longer than for its other pictures.</summary>
    private const double LongestWait = 2;

    /// <summary>The oldest first.</summary>
    private static readonly List<BackgroundSetter> setters = [];

    [Stored]
    public BackgroundManager.Mode Mode
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    /// <summary>Counts only in the mode that asks for it.</summary>
    [Stored]
    public Texture? Texture
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    /// <summary>Loads a picture and makes it the background of a scene.</summary>
    /// <param name="asset">Its bundle and name.</param>
    public static IObservable<Unit> LoadAsync(Component scene, string asset) => LoadAsync(scene, AssetDefinitions.Get<Sprite>(asset).LoadAsync());

    /// <inheritdoc cref="LoadAsync(Component, string)"/>
    public static IObservable<Unit> LoadAsync(Component scene, IObservable<Sprite?> picture) => picture.Do(sprite =>
    {
        var background = scene.SceneObject.GetOrAddComponent<BackgroundSetter>();
        (background.Mode, background.Texture) = (BackgroundManager.Mode.Texture, sprite?.Texture);
    }).ToUnit();

    /// <summary>Ends when the scenes' own backgrounds are drawn, so that none is seen before another's.</summary>
    public static IObservable<Unit> WaitAsync(IEnumerable<Component> scenes)
    {
        if (Rendering.SkipsScreen)
        {
            // Nobody draws them.
            return Observable.ReturnUnit();
        }

        BackgroundSetter[] backgrounds = [.. scenes.SelectMany(static scene => scene.GetComponentsInChildren<BackgroundSetter>(true))];
        return PictureWait.UntilAsync(() => Array.TrueForAll(backgrounds, static background => background.Texture.Alive()?.IsReady != false), LongestWait);
    }

    protected override void OnAwake() => setters.Add(this);

    protected override void OnEnabled() => Apply();

    protected override void OnDisabled() => Apply();

    protected override void OnDestroyed()
    {
        setters.Remove(this);
        Texture = null;
    }

    /// <summary>Without any, the last one's stays.</summary>
    private static void Apply()
    {
        if (setters.FindLast(static setter => setter.IsActiveAndEnabled) is { } newest)
        {
            BackgroundManager.SetMode(newest.Mode, newest.Texture);
        }
    }
}
