/*
 * Turns the named events of an enemy's animation clips into effects, camera clips, fades and
 * switches between the field camera and the enemy's own. OnStart hides everything meant for later
 * and subscribes Handle, which sends each event to one of the private methods. Whether the own
 * camera's object is active is the shared state: CurrentLayer derives from it, so layers have to
 * be assigned after the camera is switched. Fades and camera changes are only announced through
 * observables for others to carry out.
 */
using System.Globalization;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI;
using Solvane.Tools;

namespace Solvane.Quorin.Features.EnemyCreaation;

/// <summary>A wish of an enemy to darken or colour the field.</summary>
public readonly record struct FadeOutParameters(Color32 Color, TimeSpan Duration);

public readonly record struct FadeInParameters(TimeSpan Duration);

/// <summary>
/// Does what the clips of an enemy tell: plays its effects, moves the camera, and lets it step in front of a camera of its own
/// for its greatest moves. Numbers that choose several things have a bit for each.
/// </summary>
public sealed class EnemyActionController : ScriptComponent
{
    private readonly Subject<bool> uniqueCameraChanges = new();
    private readonly Subject<EffectController> effectStarts = new();
    private readonly Subject<FadeOutParameters> fadeOuts = new();
    private readonly Subject<FadeInParameters> fadeIns = new();
    /// <summary>
    /// World position of the field camera in X and Y, taken once in OnStart; the place before the
    /// own camera is reckoned from it.
    /// </summary>
    private Vector2 origin;
    /// <summary>
    /// Where the enemy returns when its own camera goes off. Taken once in OnStart, so later moves
    /// don't change it.
    /// </summary>
    private Vector3 originalLocalPosition;

    [Stored]
    public Camera? FieldCamera { get; set; }

    [Stored]
    public Camera? UniqueCamera { get; set; }

    /// <summary>Where the enemy stands before its own camera.</summary>
    [Stored]
    public Vector3 Pivot { get; set; } = new(0, -3, 0);

    /// <summary>
    /// Chosen by bits: slot 0 answers to 1, slot 1 to 2, slot 2 to 4. Reordering the slots changes
    /// what existing clips play.
    /// </summary>
    [Stored]
    public EffectController?[] EffectSlot { get; set; } = [];

    /// <summary>
    /// Chosen by a plain index, not by bits.
    /// </summary>
    [Stored]
    public AnimationClip?[] CameraAnimationSlot { get; set; } = [];

    /// <summary>What is only there during great moves.</summary>
    [Stored]
    public SceneObject?[] UniqueObjects { get; set; } = [];

    public SkeletonAnimator SkeletonAnimator => field ??= GetComponent<SkeletonAnimator>()!;

    /// <summary>
    /// Read from the camera's object each time, so there is no separate flag to keep in step.
    /// </summary>
    public bool IsUniqueCameraActive => UniqueCamera.Alive() is { SceneObject.ActiveSelf: true };

    public Layer CurrentLayer => IsUniqueCameraActive ? Layer.SpecialSkill : Layer.Field;

    /// <summary>
    /// Sends true or false only when the camera really changes, and before the enemy is moved and
    /// the layers are set.
    /// </summary>
    public IObservable<bool> OnUniqueCameraActiveChangedAsObservable => uniqueCameraChanges;

    /// <summary>Gives each effect right before it plays, so that others can put it where it belongs.</summary>
    public IObservable<EffectController> OnBeforeUniqueEffectPlayAsObservable => effectStarts;

    public IObservable<FadeOutParameters> OnFadeOutAsObservable => fadeOuts;

    public IObservable<FadeInParameters> OnFadeInAsObservable => fadeIns;

    public void PlayCameraAnimationCore(int index)
    {
        // Needs the camera that is in use now, and throws if that one is missing.
        var camera = (IsUniqueCameraActive ? UniqueCamera : FieldCamera).Alive()
            ?? throw new InvalidOperationException($"{Transform.Parent?.Name}に対してFieldCameraの参照を設定してください");
        // An index outside the slots yields null here instead of an exception.
        camera.SceneObject.GetOrAddComponent<ClipPlayer>().PlayOnly(CameraAnimationSlot.ElementAtOrDefault(index));
    }

    /// <summary>For a great move that is cut short, whose clip can't do this any more.</summary>
    public void EndGreatMove()
    {
        if (IsUniqueCameraActive)
        {
            // ~0 has all 32 bits set and so hides every object that flags can choose. Done before
            // the switch, so that ChangeLayers finds these objects inactive and passes them over.
            ShowUniqueObjects(~0, false);
            SwitchUniqueCamera(false);
        }
    }

    protected override void OnStart()
    {
        originalLocalPosition = Transform.LocalPosition;
        // Without a field camera the grandparent's position serves, and without that the origin
        // stays at zero.
        var place = FieldCamera.Alive()?.Transform ?? Transform.Parent?.Parent;
        origin = place is null ? default : new(place.Position.X, place.Position.Y);
        // Switched off directly, so no change is announced and the enemy isn't moved.
        UniqueCamera.Alive()?.SceneObject.SetActive(false);
        // Effects are hidden as well; EffectController.Play activates their objects again.
        foreach (var hidden in UniqueObjects.Concat(EffectSlot.Select(static effect => effect.Alive()?.SceneObject)))
        {
            hidden.Alive()?.SetActive(false);
        }

        SkeletonAnimator.AnimationEvent += Handle;
    }

    /// <summary>
    /// A disabled enemy may be in the middle of a great move, so the camera and the objects are put
    /// back here.
    /// </summary>
    protected override void OnDisabled() => EndGreatMove();

    protected override void OnDestroyed()
    {
        if (SkeletonAnimator is not null)
        {
            SkeletonAnimator.AnimationEvent -= Handle;
        }
    }

    /// <summary>
    /// Flags of 5, binary 101, pick slots 0 and 2; empty slots are skipped. The limit of 32 matters
    /// because C# shifts an int by the count modulo 32, so slot 32 would otherwise answer to the
    /// bit of slot 0.
    /// </summary>
    private static IEnumerable<T> Select<T>(T?[] slots, int flags)
        where T : EngineObject => slots.Where((slot, index) => index < 32 && (flags & (1 << index)) != 0 && slot != null)!;

    internal void Handle(ClipEvent entry)
    {
        // The name decides whether Int, Float or Text is read. Unknown names are ignored.
        switch (entry.Name)
        {
            case "PlayEffect":
                PlayEffects(entry.Int);
                break;
            case "StopEffect":
                // The array fixes the choice before the first effect ends, so what listeners do to
                // the slots can't alter it midway.
                foreach (var effect in Select(EffectSlot, entry.Int).ToArray())
                {
                    effect.ForceEnd();
                }

                break;
            case "PlayCameraAnimation":
                PlayCameraAnimationCore(entry.Int);
                break;
            case "EnableUniqueCamera":
                SwitchUniqueCamera(true);
                break;
            case "DisableUniqueCamera":
                SwitchUniqueCamera(false);
                break;
            case "EnableUniqueObject":
                ShowUniqueObjects(entry.Int, true);
                break;
            case "DisableUniqueObject":
                ShowUniqueObjects(entry.Int, false);
                break;
            case "PlayFadeOut":
                RequestFadeOut(entry.Text);
                break;
            case "PlayFadeIn":
                // The length comes as milliseconds in Float, while a fade out has it in its text.
                fadeIns.OnNext(new(TimeSpan.FromMilliseconds(entry.Float)));
                break;
        }
    }

    private void PlayEffects(int flags)
    {
        foreach (var effect in Select(EffectSlot, flags).ToArray())
        {
            // The order counts: the layer is set first, then listeners may place the effect or
            // change its layer, and only then does it become visible and play.
            effect.SetLayer((int)CurrentLayer);
            effectStarts.OnNext(effect);
            effect.Play();
        }
    }

    private void SwitchUniqueCamera(bool isOn)
    {
        // Without an own camera the event does nothing. A repeated event is dropped too, so
        // listeners don't hear the same state twice.
        if (UniqueCamera.Alive() is not { } camera || IsUniqueCameraActive == isOn)
        {
            return;
        }

        // Comes before all the rest, since listeners and ChangeLayers read the new state through
        // IsUniqueCameraActive and CurrentLayer.
        camera.SceneObject.SetActive(isOn);
        uniqueCameraChanges.OnNext(isOn);
        if (isOn)
        {
            // With an origin of (10, 2) and the default pivot the enemy stands at (10, -1). Its
            // depth is kept, and the pivot's Z is not used.
            Transform.Position = new(origin.X + Pivot.X, origin.Y + Pivot.Y, Transform.Position.Z);
        }
        else
        {
            Transform.LocalPosition = originalLocalPosition;
        }

        ChangeLayers();
    }

    private void ChangeLayers()
    {
        SceneObject.Layer = (int)CurrentLayer;
        foreach (var effect in EffectSlot)
        {
            // Effects that aren't playing are passed over; PlayEffects gives them their layer when
            // they start.
            if (effect.Alive() is { State.Value: EffectState.Play } playing)
            {
                playing.SetLayer((int)CurrentLayer);
            }
        }

        foreach (var shown in UniqueObjects)
        {
            // Hidden objects are passed over, because ShowUniqueObjects sets their layer when it
            // shows them.
            if (shown.Alive() is { ActiveSelf: true } active)
            {
                QuorinUtility.SetLayer((int)CurrentLayer, active, setChildLayer: true);
            }
        }
    }

    private void ShowUniqueObjects(int flags, bool isShown)
    {
        foreach (var target in Select(UniqueObjects, flags).ToArray())
        {
            if (isShown)
            {
                // Set before the object is activated, so that it doesn't first appear on the layer
                // of the other camera.
                QuorinUtility.SetLayer((int)CurrentLayer, target, setChildLayer: true);
            }

            target.SetActive(isShown);
        }
    }

    /// <summary>The text has milliseconds and a colour, as in "500,#000000".</summary>
    private void RequestFadeOut(string text)
    {
        // Each check relies on the one before, and a failed one logs a warning and requests no
        // fade. Exactly two parts are needed, so "500" alone is refused, and the first must be a
        // whole number, so "0.5" is refused as well.
        if (text.Length == 0)
        {
            Log.Warning("PlayFadeOut parameter is not assigned.");
        }
        else if (text.Trim().Split(',') is not [var duration, var code])
        {
            Log.Warning("PlayFadeOut parameter must be commma separated.");
        }
        else if (!int.TryParse(duration, NumberStyles.Integer, CultureInfo.InvariantCulture, out var milliseconds))
        {
            Log.Warning("First part of PlayFadeOut parameter is not float.");
        }
        else if (!SolvaneColor.TryParseColorCode(code, out var color))
        {
            Log.Warning($"Fail to parse color code [{code}]");
        }
        else
        {
            fadeOuts.OnNext(new(color, TimeSpan.FromMilliseconds(milliseconds)));
        }
    }
}
