using Solvane.Quorin.Areas.Battle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>A player behind whom there is a person. It is seen when that person takes over or lets go.</summary>
public sealed class PlayerPresenter : PlayerPresenterBase
{
    private const int MaskEffectOrder = 3000;

    protected override IObservable<Unit> ChangeMaskAsync(IMaskedBattleField field, int faceAccessoryId, IObservable<Unit> wearing)
    {
        var isTakenOver = faceAccessoryId == 0 && Member.BattleField.IsBattleStarted.Value && field.IsFirstAppliedImmediateParameters;
        return Observable.WhenAll(isTakenOver ? Play("VfxCharaChange01_flush") : Observable.ReturnUnit(), wearing)
            .Where(_ => !Member.IsDead)
            .SelectMany(_ => Play("VfxCharaChange02_MaskCreate"));
    }

    private IObservable<Unit> Play(string name) => CreateSystemEffect(name, !Member.IsFriendlyMember).Do(static effect =>
    {
        effect.Value.SortingOrderOffset = MaskEffectOrder;
        effect.Show();
    }).ToUnit();
}

/// <summary>A player whom the computer plays. Its mask changes without a show.</summary>
public sealed class CpuPlayerPresenter : PlayerPresenterBase;
