/*
 * Keeps one stage with its camera and decides who stands on it. Registering builds a character and
 * parks it under a switched-off backstage object; replacing, gliding or swapping brings it under
 * the theater and sends the former one away. Characters holds the newest object for each id, so
 * CurrentCharacter can be an older one with the same id until it leaves. The place on stage
 * follows from the camera's position and a static correction that the screen's parameters set.
 */
using System.Collections;

namespace Solvane.Quorin.Features.Spectacle.Theater;

/// <summary>
/// The one stage for single characters. It lies far away from all else and has a camera of its own. Those who aren't on wait
/// backstage, ready to come.
/// </summary>
public sealed class SpectacleTheater
{
    private const float MoveShare = 0.25f;
    private const float MoveEnd = 0.1f;
    private const float SwapTime = 0.25f;
    private const float WidestView = 160;

    private static readonly Logger logger = new("Solvane.Quorin.Features.Spectacle.Theater.SpectacleTheater");

    /// <summary>Where a figure stands before the camera.</summary>
    public static readonly Vector3 CharacterRootPosition = new(0, -1.43f, 10.1f);

    private static SpectacleTheater? instance;
    /// <summary>
    /// Static, so the last correction set also holds for characters who enter later and for a stage
    /// made anew.
    /// </summary>
    private static Vector3 correctRootPosition;

    private readonly SceneObject theater = new("SpectacleTheater");
    private readonly SceneObject backstage = new("Caches");

    private SpectacleTheater()
    {
        SceneManager.KeepAlive(theater);
        theater.Transform.Position = new(1500, -100, 0);
        backstage.SetActive(false);
        backstage.Transform.SetParent(theater.Transform, keepWorldPlace: false);
        TheaterCamera = new SceneObject("CameraRoot").AddComponent<Camera>();
        // The camera draws nothing until Activate switches it on.
        TheaterCamera.enabled = false;
        TheaterCamera.Transform.SetParent(theater.Transform, keepWorldPlace: false);
        TheaterCamera.Transform.SetAsFirstSibling();
    }

    /// <summary>
    /// Looks at the engine object and not just at the reference: once the theater is destroyed, the
    /// next call makes a new stage with no characters.
    /// </summary>
    public static SpectacleTheater Current => instance?.theater.Alive() is null ? instance = new() : instance;

    /// <summary>Whether the character may show off. Screens close it while one does.</summary>
    public ReactiveProperty<bool> CanAppeal { get; } = new(true);

    public ReactiveProperty<bool> CanChangeCharacter { get; } = new(true);

    public Camera TheaterCamera { get; }

    /// <summary>All who are built, by their ids.</summary>
    public Dictionary<int, SpectacleCharacter> Characters { get; } = [];

    /// <summary>The one on stage.</summary>
    public SpectacleCharacter? CurrentCharacter { get; private set; }

    /// <summary>
    /// Also true when nobody is on stage or the figure isn't built. It reads the figure's own
    /// switch, not that of the theater.
    /// </summary>
    public bool IsHide => CurrentCharacter?.SkeletonObject.Alive() is not { SceneObject.ActiveSelf: true };

    /// <summary>
    /// Follows the camera: after a glide from x 0 to 3, the next character enters at x 3, plus the
    /// correction.
    /// </summary>
    private Vector3 StagePoint => TheaterCamera.Transform.LocalPosition + CharacterRootPosition + correctRootPosition;

    /// <summary>How the camera shows the stage.</summary>
    public static void SetCameraParameters(Camera camera, Rect viewRect, Vector3 correctRootPosition, bool withRenderTexture, float depth, float fieldOfView)
    {
        (camera.NearClipPlane, camera.FarClipPlane) = (2, 15);
        camera.Rect = viewRect;
        // A texture is cleared to transparent, so it holds only the stage; on the screen nothing
        // is cleared, and the stage is drawn over what is there.
        camera.ClearFlags = withRenderTexture ? ClearFlags.SolidColor : ClearFlags.Nothing;
        camera.BackgroundColor = Color.Clear;
        camera.TargetTexture = withRenderTexture ? SpectacleScreenResources.RenderTexture : null;
        (camera.Orthographic, camera.FieldOfView) = (false, fieldOfView);
        camera.CullingMask = Layer.Default.ToLayerMask();
        camera.Depth = depth;
        SpectacleTheater.correctRootPosition = correctRootPosition;
    }

    /// <summary>The same, with the character moved to where it then belongs.</summary>
    public static void SetParameters(Camera camera, Rect viewRect, Vector3 correctRootPosition, bool withRenderTexture, float depth, float fieldOfView)
    {
        SetCameraParameters(camera, viewRect, correctRootPosition, withRenderTexture, depth, fieldOfView);
        // Reads instance and not Current, so that setting a camera doesn't create a stage.
        // StagePoint already contains the correction set just above.
        if (instance?.CurrentCharacter?.SkeletonObject.Alive() is { } figure)
        {
            figure.RootPosition = instance.StagePoint;
        }
    }

    public SpectacleCharacter? GetActorOrDefault(int characterId) => Characters.GetValueOrDefault(characterId);

    public IObservable<Unit> RegisterCharacterAsync(int characterId, bool withEffect, bool isLocked) =>
        RegisterCharacterAsync(characterId, withEffect, withEffect, withEffect, isLocked);

    /// <summary>Builds a character and lets it wait backstage.</summary>
    public IObservable<Unit> RegisterCharacterAsync(int characterId, bool withEffect, bool withMagicSquare, bool withSoundEffect, bool isLocked)
    {
        // A former one on stage is spared, so the stage isn't empty during the build; LeaveStage
        // disposes it later.
        if (Characters.TryGetValue(characterId, out var former) && former != CurrentCharacter)
        {
            former.Dispose();
        }

        // The entry changes at once, before the build is done, so a lookup can return a character
        // without a figure.
        var character = Characters[characterId] = new(characterId, withEffect, withMagicSquare, withSoundEffect);
        return character.BuildAsync(Layer.Default, SortingLayer.Default, -1, isLocked).Do(_ => Move(character, backstage));
    }

    public IObservable<Unit> RegisterCharactersAsync(IEnumerable<int> ids, bool withEffect, bool isLocked) =>
        RegisterCharactersAsync(ids, withEffect, withEffect, withEffect, isLocked);

    public IObservable<Unit> RegisterCharactersAsync(IEnumerable<int> ids, bool withEffect, bool withMagicSquare, bool withSoundEffect, bool isLocked) =>
        Observable.WhenAll(ids.Select(id => RegisterCharacterAsync(id, withEffect, withMagicSquare, withSoundEffect, isLocked)).ToArray());

    public IObservable<Unit> RegistAndReplaceCharacterAsync(int characterId, bool withEffect, bool isLocked) =>
        RegisterCharacterAsync(characterId, withEffect, isLocked).Do(_ => ReplaceCharacter(characterId));

    /// <summary>The same, after everybody else has gone.</summary>
    public IObservable<Unit> CleanAndRegistAndReplaceCharacterAsync(int characterId, bool withEffect, bool isLocked)
    {
        CleanCharacters(isOnlyCache: false);
        return RegistAndReplaceCharacterAsync(characterId, withEffect, isLocked);
    }

    /// <param name="isOnlyCache">Keeps the one on stage.</param>
    public void CleanCharacters(bool isOnlyCache)
    {
        var kept = isOnlyCache ? CurrentCharacter : null;
        // When the one on stage is kept, a newer character with its id is disposed as well, and
        // the kept one takes the entry back below.
        foreach (var character in Characters.Values.Where(character => character != kept))
        {
            character.Dispose();
        }

        // The loop misses a current character whose entry a newer one has taken; LeaveStage
        // disposes it.
        if (kept is null)
        {
            LeaveStage();
        }

        Characters.Clear();
        CurrentCharacter = kept;
        if (kept is not null)
        {
            Characters[kept.CharacterId] = kept;
        }

        CanChangeCharacter.Value = true;
    }

    public void MoveBackstageCurrent()
    {
        LeaveStage();
        CurrentCharacter = null;
    }

    /// <summary>Puts another character on stage.</summary>
    public void ReplaceCharacter(int characterId)
    {
        // An unknown id changes nothing: the present character stays and the gates are left as
        // they are.
        if (GetActorOrDefault(characterId) is not { } next)
        {
            logger.ErrorFormat("Spectacle of {0} has not been built.", characterId);
            return;
        }

        // Leaving comes first. If next is already on stage, it goes backstage and returns; the
        // other way round it would end up backstage.
        LeaveStage();
        Enter(next, StagePoint);
        CurrentCharacter = next;
        OpenGates();
    }

    /// <summary>Lets the camera glide to another character beside the present one.</summary>
    public IObservable<Unit> ReplaceCharacterAndMoveCameraAsync(int characterId, float distanceX) =>
        Observable.FromRoutine(() => MoveCamera(Characters[characterId], distanceX)).Ensure(OpenGates);

    /// <summary>Changes the characters while the view widens for a moment.</summary>
    public IObservable<Unit> SwapCharacterAsync(int characterId) =>
        Observable.FromRoutine(() => Swap(Characters[characterId])).Ensure(OpenGates);

    public void Activate()
    {
        theater.SetActive(true);
        TheaterCamera.enabled = true;
    }

    public void Disactivate()
    {
        if (theater.Alive() is not null)
        {
            theater.SetActive(false);
            TheaterCamera.enabled = false;
        }
    }

    private static void Move(SpectacleCharacter? character, SceneObject place)
    {
        // Without a living figure, as before the build or after disposal, nothing is moved.
        if (character?.SkeletonObject.Alive() is { } figure)
        {
            figure.Transform.SetParent(place.Transform, keepWorldPlace: false);
            figure.Transform.SetAsLastSibling();
            figure.Transform.LocalPosition = default;
            figure.Transform.LocalRotation = Quaternion.Identity;
            figure.Transform.LocalScale = Vector3.One;
        }
    }

    private void Enter(SpectacleCharacter character, Vector3 point)
    {
        Move(character, theater);
        if (character.SkeletonObject.Alive() is { } figure)
        {
            figure.RootPosition = point;
        }

        // Figures are switched off after their build, and Wait switches them on as well as
        // starting the animation.
        character.Wait();
    }

    /// <summary>The one on stage waits with the others, unless it was built anew meanwhile and the newer one waits there.</summary>
    private void LeaveStage()
    {
        // If character 1001 is registered again while on stage, the entry is the new object. The
        // old one could no longer be found by id, so it is disposed instead of parked.
        if (CurrentCharacter is { } leaving && GetActorOrDefault(leaving.CharacterId) != leaving)
        {
            leaving.Dispose();
        }
        else
        {
            Move(CurrentCharacter, backstage);
        }
    }

    private void OpenGates() => CanAppeal.Value = CanChangeCharacter.Value = true;

    private IEnumerator MoveCamera(SpectacleCharacter next, float distanceX)
    {
        CanChangeCharacter.Value = false;
        var camera = TheaterCamera.Transform;
        var target = new Vector3(camera.LocalPosition.X + distanceX, 0, 0);
        // The character is placed for where the camera will stop, not where it is now, so
        // StagePoint would be wrong here. Both characters are on stage during the glide.
        Enter(next, target + CharacterRootPosition + correctRootPosition);
        while (MathF.Abs(target.X - camera.LocalPosition.X) > MoveEnd)
        {
            // Each frame covers a quarter of what is left: from 4 units away, 3 remain, then 2.25.
            // This never quite arrives, so the loop ends within 0.1 and the camera is then set
            // exactly.
            camera.LocalPosition += (target - camera.LocalPosition) * MoveShare;
            yield return null;
        }

        camera.LocalPosition = target;
        // When the camera glides to the character already on stage, it has just entered at the new
        // place and must not be hidden.
        if (CurrentCharacter != next)
        {
            CurrentCharacter?.Hide();
            LeaveStage();
        }

        CurrentCharacter = next;
    }

    private IEnumerator Swap(SpectacleCharacter next)
    {
        CanChangeCharacter.Value = false;
        var (view, start) = (TheaterCamera.FieldOfView, Time.RealtimeSinceStartup);
        for (var time = 0f; time < SwapTime; time = (float)(Time.RealtimeSinceStartup - start))
        {
            // The squared sine rises from 0 to 1 and falls back. From a view of 60, it is 110
            // after 0.0625 seconds, 160 after 0.125 and 110 again after 0.1875, so the change
            // happens around the widest view.
            TheaterCamera.FieldOfView = view + (MathF.Pow(MathF.Sin(time / SwapTime * MathF.PI), 2) * (WidestView - view));
            if (time > SwapTime / 2)
            {
                Change();
            }

            yield return null;
        }

        TheaterCamera.FieldOfView = view;
        // A slow frame can jump from the first half past the end, so the change is made here if
        // the loop missed it.
        Change();

        void Change()
        {
            // Called on every later frame, so it must act only once; swapping to the present
            // character just moves the view.
            if (CurrentCharacter != next)
            {
                LeaveStage();
                Enter(next, StagePoint);
                CurrentCharacter = next;
            }
        }
    }
}
