using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Spectacle;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Share.Logics;
using Talmet.Quorin;

namespace Solvane.Quorin.Features.Home;

/// <summary>
/// The party on the home screen, in an endless row before a camera of its own. Only the chosen one is seen; its neighbours pass by
/// while the camera glides.
/// </summary>
[RequiresComponent(typeof(Camera))]
public sealed class HomeSpectacles : ScriptComponent
{
    public const float AutoChangeCharacterTimeSpan = 10;
    public const float CharacterWorldPositionXDistance = 10;
    public const float CameraWorldPositionY = -50;

    /// <summary>From the camera to the feet of the chosen one.</summary>
    public static readonly Vector3 CharacterRootPosition = new(0, -1.29f, 11);

    /// <summary>An appeal puts the next change off.</summary>
    private const float AppealTimeSpan = 5;

    private const float MagicSquareInclination = -3;
    private const int FramesBetweenBuilds = 5;

    /// <summary>The share of the way that the camera makes in one fixed step.</summary>
    private const float GlideShare = 0.25f;

    private const float GlideEnd = 0.01f;

    private readonly Dictionary<int, SpectacleCharacter> spectaclesByCharacterId = [];
    private readonly SerialDisposable appealing = new();
    private CompositeDisposable rebuilding = [];
    private int[] characterIds = [];
    private ReactiveProperty<int> selectedCharacterIndex = new(0);
    private Vector2? deltaPoint;
    private double updatedTime;
    private bool isWait;
    private bool isInitialized;

    /// <summary>The place in the row before which the camera stands. It grows and falls without end.</summary>
    private int slot;

    /// <summary>Where the camera really is, between two places while it glides.</summary>
    private float view;

    [Stored]
    public TextElement CharacterName { get; set; } = null!;

    /// <summary>How far the camera has come along the row, in places.</summary>
    public float View => view;

    private Camera Camera => GetComponent<Camera>()!;

    /// <summary>
    /// Puts the party on stage. The chosen one comes at once; the rest follows when the signal has come, so that the screen opens
    /// without waiting for them.
    /// </summary>
    public IObservable<Unit> RebuildSpectaclesAsync(
        int[] characterIds,
        SceneObject homeRoot,
        ReactiveProperty<int> selectedCharacterIndex,
        IReadOnlyReactiveProperty<Vector2?> deltaPoint,
        IObservable<Unit>? continueRebuildSpectacles)
    {
        SpectacleTheater.SetCameraParameters(Camera, new(0, 0, 1, 1), default, withRenderTexture: false, depth: 0, fieldOfView: 60);
        Clear();
        Dismiss();
        (this.characterIds, this.selectedCharacterIndex) = (characterIds, selectedCharacterIndex);
        var work = rebuilding = new CompositeDisposable().AddTo(this);
        if (characterIds.Length == 0)
        {
            return Observable.ReturnUnit();
        }

        foreach (var id in characterIds)
        {
            spectaclesByCharacterId.Add(id, new(id, true));
        }

        return BuildAsync(characterIds[0], homeRoot).Do(_ =>
        {
            Initialize(deltaPoint);
            (continueRebuildSpectacles ?? Observable.ReturnUnit()).Take(1)
                .SelectMany(_ => Observable.WhenAll(characterIds.Skip(1).Select((id, place) =>
                    Observable.TimerFrames(FramesBetweenBuilds * (place + 1)).SelectMany(_ => BuildAsync(id, homeRoot)))))
                .Subscribe(_ => isInitialized = true)
                .AddTo(work);
        });
    }

    /// <summary>Back to the chosen one, after a drag that led nowhere.</summary>
    public void StayCurrent() => ChangeCharacterCore(selectedCharacterIndex.Value);

    public void ChangeNext() => ChangeCharacter(selectedCharacterIndex.Value + 1);

    public void ChangePrevious() => ChangeCharacter(selectedCharacterIndex.Value - 1);

    public void ChangeCharacter(int characterIndex)
    {
        CharacterVoicePlayer.Stop();
        ChangeCharacterCore(characterIndex);
        isWait = true;
    }

    /// <summary>The chosen one shows off.</summary>
    public void Appeal()
    {
        if (!isInitialized || !isWait || Chosen is not { } character)
        {
            return;
        }

        isWait = false;
        appealing.Disposable = character.AppealAsync().Subscribe(_ => isWait = true);
        updatedTime = Time.RealtimeSinceStartup + AppealTimeSpan;
        CharacterVoicePlayer.Play(character.CharacterId, CharacterVoice.Appeal, ducking: true);
    }

    public void Wait()
    {
        if (isInitialized)
        {
            Chosen?.Wait();
            isWait = true;
            appealing.Disposable = null;
        }
    }

    public IObservable<Unit> NavigateDetailAsync() =>
        isInitialized && Chosen is { } chosen && ApplicationContext.Current.User.CharacterList.GetCharacterByCharacterId(chosen.CharacterId) is { } character
            ? NavigationService.Current.NavigateAsync(new CharacterDetailSceneArgs(character))
            : Observable.ReturnUnit();

    public void Activate()
    {
        updatedTime = Time.RealtimeSinceStartup;
        Camera.enabled = true;
    }

    public void Disactivate()
    {
        Camera.enabled = false;
        foreach (var character in spectaclesByCharacterId.Values)
        {
            character.Hide();
        }
    }

    /// <summary>Nobody speaks, changes places or comes any more. Who stands there leaves with the screen.</summary>
    public void Clear()
    {
        rebuilding.Dispose();
        appealing.Disposable = null;
        isInitialized = false;
        CharacterVoicePlayer.Stop();
    }

    protected override void OnUpdate()
    {
        if (!Camera.enabled)
        {
            return;
        }

        if (isInitialized && characterIds.Length > 1 && Time.RealtimeSinceStartup - updatedTime > AutoChangeCharacterTimeSpan)
        {
            ChangeNext();
        }

        if (deltaPoint is { } drag)
        {
            view = slot - (drag.X / GameScreen.Width);
        }
        else if (MathF.Abs(slot - view) > GlideEnd)
        {
            view += Math.Clamp(slot - view, -1, 1) * (1 - MathF.Pow(1 - GlideShare, Time.DeltaSteps));
        }
        else
        {
            view = slot;
        }

        Arrange();
    }

    protected override void OnDisabled() => Dismiss();

    protected override void OnDestroyed()
    {
        Clear();
        Dismiss();
    }

    private SpectacleCharacter? Chosen => spectaclesByCharacterId.GetValueOrDefault(characterIds.ElementAtOrDefault(selectedCharacterIndex.Value));

    private static string NameOf(int characterId) => CharacterMasterCache.ByCharacterId.GetValueOrDefault(characterId) switch
    {
        null => "",
        { Title.Length: > 0 } master => $"{master.Title} {master.Name}",
        var master => master.Name,
    };

    private void Dismiss()
    {
        foreach (var character in spectaclesByCharacterId.Values)
        {
            character.Dispose();
        }

        spectaclesByCharacterId.Clear();
        Camera.enabled = false;
    }

    private void Initialize(IReadOnlyReactiveProperty<Vector2?> deltaPoint)
    {
        (slot, view, isWait, updatedTime, Camera.enabled) = (0, 0, true, Time.RealtimeSinceStartup, true);
        selectedCharacterIndex.SubscribeToText(CharacterName, index => NameOf(characterIds.ElementAtOrDefault(index))).AddTo(rebuilding);
        deltaPoint.Subscribe(point => this.deltaPoint = isInitialized ? point : null).AddTo(rebuilding);
        Arrange();
    }

    private IObservable<Unit> BuildAsync(int characterId, SceneObject homeRoot)
    {
        var character = spectaclesByCharacterId[characterId];
        return character.BuildAsync(Layer.Default, SortingLayer.Default, -1, isLocked: false, MagicSquareInclination)
            .Do(_ => character.SkeletonObject.Alive()?.Transform.SetParent(homeRoot.Transform, keepWorldPlace: false));
    }

    private void ChangeCharacterCore(int characterIndex)
    {
        if (isInitialized)
        {
            updatedTime = Time.RealtimeSinceStartup;
            slot += characterIndex - selectedCharacterIndex.Value;
            selectedCharacterIndex.Value = MathHelper.RoundBetween(characterIndex, 0, characterIds.Length);
        }
    }

    /// <summary>Places from the camera to a character, the shorter way round the row.</summary>
    private float DistanceTo(int index)
    {
        var count = characterIds.Length;
        var distance = (index - view) % count;
        return distance - (MathF.Round(distance / count) * count);
    }

    private void Arrange()
    {
        var camera = new Vector3(view * CharacterWorldPositionXDistance, CameraWorldPositionY, 0);
        Transform.Position = camera;
        for (var i = 0; i < characterIds.Length; i++)
        {
            var character = spectaclesByCharacterId[characterIds[i]];
            // A figure comes on stage once its sounds are there too.
            if (character.SkeletonObject.Alive() is not { Transform.Parent: { } stage } figure)
            {
                continue;
            }

            var distance = DistanceTo(i);
            if (MathF.Abs(distance) < 1 != figure.SceneObject.ActiveSelf)
            {
                Show(character, MathF.Abs(distance) < 1);
            }

            figure.RootPosition = stage.InverseTransformPoint(camera + CharacterRootPosition + new Vector3(distance * CharacterWorldPositionXDistance, 0, 0));
        }
    }

    private static void Show(SpectacleCharacter character, bool isVisible)
    {
        if (isVisible)
        {
            character.Wait();
        }
        else
        {
            character.Hide();
        }
    }
}
