using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The view of a battlefield, as its members' views and its effects know it.</summary>
public interface IBattleFieldPresenter
{
    BattleField Model { get; }

    CompositeDisposable LifeTimeDisposables { get; }

    CommandPanelPresenter CommandPanelPresenter { get; }

    SceneObject FieldEffectRoot { get; }

    IBattleMemberPresenter? Find(int battleMemberId);

    /// <param name="position">In widths and heights of the picture, from its middle.</param>
    Vector2 ToWorldPosition(Vector2 position);

    Vector2 ConvertWorldPositionForFieldUICanvas(Vector2 worldPosition);

    Camera GetFieldCamera();

    Camera GetAvatarBattleMessageCamera();

    Canvas GetFieldUICanvas();

    Canvas GetOverlayFieldUICanvas();

    Canvas GetScreenUICanvas();

    Canvas GetMainUICanvas();

    Canvas GetOverlayEffectCanvas();

    SceneObject GetTopPanel();

    Canvas GetSpectacleUICanvas();

    Canvas GetAvatarBattleMessageUICanvas();

    /// <summary>Puts the scenery down by a distance, and lets it rise to its place.</summary>
    IObservable<Unit> RiseBackground(float distance, float duration, Easing easing);

    void ResetRiseBackground();

    TargetLineEffectEmitter? GetTargetLineEmitter();

    GpGaugePresenter? GetGpGaugePresenter();

    SpriteRenderer GetFieldCoverBlackSpriteRenderer();

    SceneObject GetSceneObject();

    Transform GetFieldCameraOffset();

    RoleSkillNamePresenter? GetRoleSkillNamePresenter();

    /// <summary>How far the name of an ultimate stands from a player who faces right, by the weapon in hand.</summary>
    Vector2 GetRoleSkillOffset(int weaponIndex) => Vector2.Zero;

    LagDetector? GetLagDetector();
}
