using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts;

/// <summary>One result on its way from a closed box to its place. The screen sets a status, and the view answers with the next.</summary>
public sealed class GachaOpenMultiUnit(GachaDrawResultResponse result, int gachaId, float moveTime)
{
    private readonly ReactiveProperty<GachaOpenMultiUnitStatus> status = new(GachaOpenMultiUnitStatus.Initial);

    public enum GachaOpenMultiUnitStatus
    {
        Initial,
        BoxAppear,
        BoxAppeared,
        BoxOpen,
        BoxOpenSync,
        BoxAfterOpen,
        BoxOpened,
        BoxMove,
        BoxMoved,
        ForcedEnd,
        Finished,
    }

    public GachaDrawResultResponse GachaDrawResult => result;

    public ISolvaneObject Object { get; } = SolvaneObjectBase.Create(result.SolvaneObject);

    public IReadOnlyReactiveProperty<GachaOpenMultiUnitStatus> Status => status;

    /// <summary>Seconds; with none it appears in its place.</summary>
    public float MoveEffectTime => moveTime;

    /// <summary>The draw with which the game begins, in which everybody is new.</summary>
    public bool IsInitialGacha => gachaId is 9981010 or 9982010 or 9983010 or 9984010;

    public bool IsCharacter => Object.ObjectCategory == ObjectCategory.Character;

    public bool IsCharaLevelUp => result.BeforeLevel < result.AfterLevel;

    public bool IsSkillLevelUp => result.BeforeRawSkillLevel < result.AfterRawSkillLevel;

    public CharacterRank Rank => Object.ObjectCategory switch
    {
        ObjectCategory.Character => CharacterMasterCache.ByCharacterId[Object.ObjectId].Rank,
        ObjectCategory.Gil => CharacterRank.N,
        _ => (CharacterRank)result.Rank,
    };

    /// <summary>Whether the character gets the whole screen.</summary>
    public bool StepsForward => IsViewFirstGet() || (IsCharacter && result.IsSkillLevelMax);

    public bool IsViewFirstGet() => IsCharacter && result.IsFirstGet && (!IsInitialGacha || Rank >= CharacterRank.SR);

    public void UpdateStatus(GachaOpenMultiUnitStatus next) => status.Value = next;

    /// <summary>Sets a status, and waits for the view's answer.</summary>
    public Wait Pass(GachaOpenMultiUnitStatus next, GachaOpenMultiUnitStatus answer)
    {
        UpdateStatus(next);
        return Wait.Until(() => status.Value == answer);
    }

    public IObservable<Unit> NavigateDetail() => IsCharacter
        ? NavigationService.Current.NavigateAsync(GachaCharacterDetailSceneArgs.CreateOwnCharacterStatus(Object.ObjectId, null))
        : NavigationService.Current.ShowPopupAsync(new GachaItemGetSceneArgs(Object));
}
