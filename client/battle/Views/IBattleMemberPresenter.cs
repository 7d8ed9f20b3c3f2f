using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SpineFigure;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The view of one who fights, player or enemy.</summary>
public interface IBattleMemberPresenter
{
    int Id { get; }

    Vector2 Center { get; }

    Vector2 InitialCenter { get; }

    IBattleAction? Action { get; }

    BattleMember Member { get; }

    SpineFigure? Actor { get; }

    bool IsShadowVisible { get; set; }

    /// <summary>Lends an effect and puts it on the member; the caller shows it.</summary>
    IObservable<EffectWrapper> CreateVisualEffect(int effectId, bool flip);

    /// <inheritdoc cref="CreateVisualEffect(int, bool)"/>
    IObservable<EffectWrapper> CreateVisualEffect(QuorinDynamicAsset<SceneObject> asset, bool flip);

    Vector3 GetWorldPosition(GeneratePosition position, PositionTiming positionTiming);

    void SetSortingOrderOffset(EffectController target, Priority priority);

    /// <param name="sortingOrder">None for the member's usual one.</param>
    void SetLayer(Layer layer, int? sortingOrder);

    void ShowHorizontalShake();

    void EndShake();

    void EndDeathAura();

    void ShowDeadImmediate();

    void DropGil();

    void DropItemBox();

    void ShowTargetLine(IBattleMemberPresenter target, TargetLineColor colorType);

    void SwitchActorVisible(bool visible);

    /// <summary>Where the next number of so many digits appears.</summary>
    Vector2 GetShowNumberPositionAndOffsetUpdate(int digits);

    void CreateGpBonusGainEffect(int gp, GpGaugePresenter targetGauge, BattleImageNumber sprites);

    void CreateBattleFeedEffect(GoisuGrade grade, uint point);
}
