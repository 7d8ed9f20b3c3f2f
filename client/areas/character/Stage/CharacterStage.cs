using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Render;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>What the screens with one character on the stage do there.</summary>
public static class CharacterStage
{
    /// <summary>How far apart neighbours stand.</summary>
    private const float Distance = 10;

    private static SpectacleTheater Theater => SpectacleTheater.Current;

    /// <param name="name">One of the backgrounds for characters.</param>
    public static IObservable<Unit> SetBackgroundAsync(Component scene, string name) => BackgroundSetter.LoadAsync(scene, $"textures_background_character/{name}");

    /// <summary>Lets each tap make the character show off, one at a time. One who is locked says nothing.</summary>
    public static IDisposable SubscribeAppeal(this IObservable<Unit> taps, Func<bool> isDucking) => taps
        .Select(static _ => Theater.CurrentCharacter)
        .Where(static character => character is not null && Theater.CanAppeal.Value)
        .Select(character =>
        {
            Theater.CanAppeal.Value = false;
            if (!character!.IsLocked)
            {
                CharacterVoicePlayer.Play(character.CharacterId, CharacterVoice.Appeal, isDucking());
            }

            return character.AppealAsync();
        })
        .Switch()
        .Subscribe(static _ => Theater.CanAppeal.Value = true);

    /// <summary>The item some places from the shown one, round the ends. One who is alone is their own neighbour. None if the shown one isn't there.</summary>
    public static T? FindNeighbour<T>(IReadOnlyList<T> list, Func<T, bool> isShown, int moveCount)
        where T : class
    {
        var index = list.TakeWhile(item => !isShown(item)).Count();
        return index < list.Count ? list[MathHelper.RoundBetween(index + moveCount, 0, list.Count)] : null;
    }

    /// <summary>Builds who comes next. Nobody else is kept but the one on the stage.</summary>
    public static IObservable<Unit> BuildNextAsync(int characterId) => Observable.Defer(() =>
    {
        Theater.CleanCharacters(isOnlyCache: true);
        return Theater.GetActorOrDefault(characterId) is null
            ? HoldStill(Theater.RegisterCharacterAsync(characterId, withEffect: true, isLocked: false))
            : Observable.ReturnUnit();
    });

    /// <summary>Nobody may be swiped in while the work goes on.</summary>
    public static IObservable<Unit> HoldStill(IObservable<Unit> work) => Observable.Defer(() =>
    {
        Theater.CanChangeCharacter.Value = false;
        return work.Ensure(static () => Theater.CanChangeCharacter.Value = true);
    });

    /// <summary>The screen may have been left, and the stage cleared, since the character was built.</summary>
    public static IObservable<Unit> GlideToAsync(int characterId, int moveCount) =>
        Theater.GetActorOrDefault(characterId) is null ? Observable.ReturnUnit() : Theater.ReplaceCharacterAndMoveCameraAsync(characterId, moveCount * Distance);
}
