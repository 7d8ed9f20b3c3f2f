using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Character.Scripts;

/// <summary>Presents characters whom the player has just got, one at a time. Their figures must wait backstage.</summary>
public sealed class CharacterEntrance : ScriptComponent
{
    private CharacterAnimationBase? current;

    /// <summary>Holds the words about the character.</summary>
    [Stored]
    public PanelBase ViewItemRootPanel { get; set; } = null!;

    [Stored]
    public CharacterAnimationBase CharacterFirstGetPrefab { get; set; } = null!;

    [Stored]
    public CharacterAnimationBase CharacterSkillMaxPrefab { get; set; } = null!;

    [Stored]
    public SceneObject EffectRoot { get; set; } = null!;

    /// <summary>Whether their voices lower the music.</summary>
    [Stored]
    public bool IsDucking { get; set; } = true;

    /// <summary>Gives one value when the character is there.</summary>
    public IObservable<Unit> EnterAsync(ICharacterGetResult result)
    {
        var id = result.SolvaneObject!.ObjectId;
        var template = result.IsFirstGet ? CharacterFirstGetPrefab : CharacterSkillMaxPrefab;
        current = ViewItemRootPanel.AddCopy(template.SceneObject, 0).GetComponent<CharacterAnimationBase>()!;
        current.SetGachaCharacter(result);
        SpectacleTheater.Current.ReplaceCharacter(id);
        current.OnAppeal().SelectMany(_ => AppealAsync(id, result.IsFirstGet)).Subscribe().AddTo(current);

        var canvas = EffectRoot.GetComponentInParent<Canvas>();
        return current.AppearAnimation(
            (int)CharacterMasterCache.ByCharacterId[id].Rank, EffectRoot, (SortingLayer)(canvas?.SortingLayerId ?? 0), canvas?.SortingOrder ?? 0);
    }

    /// <summary>Gives one value when they have gone.</summary>
    public IObservable<Unit> LeaveAsync() => current!.DisAppearAnimation().Do(_ => current.SceneObject.DestroyDetached());

    private IObservable<Unit> AppealAsync(int characterId, bool speaks)
    {
        if (speaks)
        {
            CharacterVoicePlayer.Play(characterId, CharacterVoice.Selected, ducking: IsDucking);
        }

        return SpectacleTheater.Current.CurrentCharacter?.AppealAsync() ?? Observable.ReturnUnit();
    }
}
