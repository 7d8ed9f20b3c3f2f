/*
 * Carries one character from build to disposal. BuildAsync gets a figure from
 * SkeletonObjectBuilder, keeps it switched off and then requests the sound; waiting, appealing and
 * summoning switch it on and play it. Without a living figure those calls do nothing or give their
 * value at once. Disposal doesn't stop a running build, so the steps after it look at isDisposed.
 * A small component at the end holds a skeleton in the colour that IsLocked chooses.
 */
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Spectacle.Builder;

namespace Solvane.Quorin.Features.Spectacle;

/// <summary>A character as the stage shows it. It can be disposed at any time, even while it is being built.</summary>
public sealed class SpectacleCharacter(int characterId, bool withEffect, bool withMagicSquare, bool withSoundEffect) : IDisposable
{
    public static readonly Color LockedColor = new(0.2f, 0.2f, 0.2f);
    public static readonly Color UnlockedColor = Color.White;

    private const float DefaultInclination = -2;

    private bool isDisposed;
    private SolvaneAudioResource? soundEffectResource;
    private SolvaneAudioPlayback? soundEffectPlayback;

    public SpectacleCharacter(int characterId, bool withEffect)
        : this(characterId, withEffect, withEffect, withEffect)
    {
    }

    public int CharacterId { get; } = characterId;

    /// <summary>All forms of the character share it.</summary>
    public int CharacterGroupId { get; } =
        CharacterMasterCache.ByCharacterId.TryGetValue(characterId, out var master) ? master.CharacterGroupId : characterId / 10 * 10;

    /// <summary>None until it is built.</summary>
    public SkeletonObject? SkeletonObject { get; private set; }

    public ReactiveProperty<bool> IsSecred { get; } = new(false);

    /// <summary>A locked character is a dark shape that doesn't show off.</summary>
    public bool IsLocked
    {
        get;
        set
        {
            // The value is kept even without a figure: BuildAsync sets it first and hands the same
            // flag to the builder.
            field = value;
            if (SkeletonObject.Alive() is { } figure)
            {
                var color = value ? LockedColor : UnlockedColor;
                // Options are figures with skeletons of their own, so each needs its own setter
                // beside the main one.
                foreach (var part in figure.Options.Select(static option => option.SceneObject).Prepend(figure.SceneObject))
                {
                    part.GetOrAddComponent<SpectacleColorSetter>().Color = color;
                }
            }
        }
    }

    /// <summary>A character that can't be built is replaced by nothing visible.</summary>
    public IObservable<Unit> BuildAsync(
        Layer layer,
        SortingLayer sortingLayer,
        int sortingOrder,
        bool isLocked,
        float magicSquareInclination = DefaultInclination)
    {
        if (isDisposed)
        {
            return Observable.ReturnUnit();
        }

        IsLocked = isLocked;
        return SkeletonObjectBuilder.BuildAsync(CharacterId, withEffect, withMagicSquare, layer, sortingLayer, sortingOrder, magicSquareInclination, isLocked)
            .Catch((Exception error) =>
            {
                // The error ends here. The empty figure goes through Take and LoadSound like a
                // real one, so whoever waits for the build still gets a value.
                Log.Warning($"Character {CharacterId} can't come on stage: {error.Message}");
                return Observable.Return(new SceneObject("Dummy Character").AddComponent<SkeletonObject>());
            })
            .Do(Take)
            .SelectMany(_ => LoadSound());
    }

    public void Wait(bool? isFriendSide = null) => Show()?.PlayWait(isFriendSide);

    /// <summary>Shows off; the stream gives a value at the end.</summary>
    public IObservable<Unit> AppealAsync(bool? isFriendSide = null)
    {
        // The lock is asked first, since Show switches the figure on and a locked character must
        // not appear through this call.
        if (IsLocked || Show() is not { } figure)
        {
            return Observable.ReturnUnit();
        }

        PlaySoundEffect();
        return figure.PlayAppealAsync(isFriendSide, withOptions: true);
    }

    public IObservable<Unit> SummonAsync(bool isFriendSide) => Show()?.PlaySummonAsync(isFriendSide) ?? Observable.ReturnUnit();

    public IObservable<Unit> SummonWithoutReversingAsync() => Show()?.PlaySummonWithoutReversingAsync() ?? Observable.ReturnUnit();

    public void Hide()
    {
        if (SkeletonObject.Alive() is { } figure)
        {
            StopSoundEffect();
            figure.SceneObject.SetActive(false);
        }
    }

    public void PlaySoundEffect()
    {
        // Without a resource there is nothing to play. With one, the former playback stops first,
        // so that two appeals don't sound together.
        if (soundEffectResource is not null)
        {
            StopSoundEffect();
            soundEffectPlayback = SolvaneAudioPlayer.SE.Play($"se_appeal_{CharacterId:00000000}");
        }
    }

    public void StopSoundEffect()
    {
        soundEffectPlayback?.Stop();
        soundEffectPlayback = null;
    }

    public void Dispose()
    {
        // Hide needs the figure, so it comes before the figure is destroyed and forgotten.
        Hide();
        EngineObject.Destroy(SkeletonObject.Alive()?.SceneObject);
        SkeletonObject = null;
        StopSoundEffect();
        soundEffectResource?.Dispose();
        soundEffectResource = null;
        // Tells a build that is still running to throw its figure away in Take and to request no
        // sound.
        isDisposed = true;
    }

    private SkeletonObject? Show()
    {
        SkeletonObject.Alive()?.SceneObject.SetActive(true);
        return SkeletonObject.Alive();
    }

    private void Take(SkeletonObject figure)
    {
        // The figure arrived after disposal; nobody else holds it, so it is destroyed here.
        if (isDisposed)
        {
            EngineObject.Destroy(figure.SceneObject);
            return;
        }

        SkeletonObject = figure;
        Hide();
    }

    private IObservable<Unit> LoadSound()
    {
        // The resource goes by group, while the sound played goes by character. Without master
        // data, character 1234 falls into group 1230, and the name ends in "00001230".
        var name = $"{SolvaneAudioPrefix.CharacterSe}{CharacterGroupId:00000000}";
        // A resource requested after disposal would never be released, as Dispose has already run.
        if (isDisposed || !withSoundEffect || !SolvaneAudioResource.Exists(name))
        {
            return Observable.ReturnUnit();
        }

        soundEffectResource = SolvaneAudioResource.Request(name);
        return soundEffectResource!.WaitForDone();
    }
}

/// <summary>Keeps a figure in a colour.</summary>
public sealed class SpectacleColorSetter : ScriptComponent
{
    /// <summary>
    /// Null until a colour has reached the skeleton, so that the first one is written whatever it
    /// is.
    /// </summary>
    private Color? applied;

    public Color Color { get; set; }

    protected override void OnUpdate()
    {
        // The skeleton may come later than this component. Until it is found, applied stays as it
        // was and the next frame tries again; afterwards the search runs only when the colour
        // changes.
        if (applied != Color && SceneObject.GetComponentInChildren<SkeletonAnimation>() is { Skeleton: { } skeleton })
        {
            skeleton.Color = Color;
            applied = Color;
        }
    }
}
