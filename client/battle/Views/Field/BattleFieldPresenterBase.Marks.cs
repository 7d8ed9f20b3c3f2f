/*
 * Shows what the model asks for at places in the field. ObserveModel subscribes the four request
 * handlers. Numbers come from the stage's pool, and OnImageNumberEnd, handed to the pool by
 * LoadStageAsync, brings them back. The weak, regist and miss marks end in PlayOnOverlay instead.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters;

// Numbers and the words beside them.
public abstract partial class BattleFieldPresenterBase
{
    private const int NumberOrder = 7200;
    private const float WeakHeight = 0.73f;
    private const float RegistHeight = 0.55f;

    private static readonly Logger logger = new(nameof(BattleFieldPresenterBase));

    /// <summary>A number is dropped if all of the pool are out, or if the battle hasn't announced its style.</summary>
    protected void OnImageNumberRequested(ImageNumberParameters parameters)
    {
        // Looked up before renting, so an unknown style takes no view out of the pool.
        if (!Model.Parameters.BattleImageNumbersByNumberAssetId.TryGetValue(parameters.NumberAssetId, out var digits))
        {
            logger.Error($"The battle has no numbers of style {parameters.NumberAssetId}.");
        }
        else if (Stage.ImageNumberPool.Rent() is { } number)
        {
            number.Transform.PositionLocal(parameters.WorldPosition.X, parameters.WorldPosition.Y);
            number.Effect.SortingOrderOffset = NumberOrder;
            number.Show(parameters.Value, parameters.PresentationType, digits);
        }
    }

    protected void OnImageNumberEnd(ImageNumber number) => Stage.ImageNumberPool.Return(number);

    /// <summary>
    /// The height is added in world units, before the canvas conversion: a request at (1, 2) puts
    /// the mark at (1, 2.73).
    /// </summary>
    protected void OnWeakRequested(ImageNumberParameters parameters) => ShowMark(Stage.WeakTemplate, parameters.WorldPosition + new Vector2(0, WeakHeight));

    protected void OnRegistRequested(ImageNumberParameters parameters) => ShowMark(Stage.RegistTemplate, parameters.WorldPosition + new Vector2(0, RegistHeight));

    /// <summary>
    /// Tied to the field's lifetime, so an effect that arrives after its end isn't played.
    /// </summary>
    protected void OnMissRequested(BattleVisualMissRequest request) => Model.Visual.GetEffect(BattleEffectAssets.Common("VfxMissText")).Subscribe(effect =>
    {
        effect.Value.GetComponent<MissTextPresenter>()?.SetColor(request.SkillCategory);
        PlayOnOverlay(effect.Value, request.WorldPosition);
    }).AddTo(LifetimeDisposables);

    /// <summary>
    /// Plays a copy, so the template stays unused and several marks can be out at once.
    /// </summary>
    private void ShowMark(EffectController template, Vector2 place) => PlayOnOverlay(template.Copy(), place);

    /// <summary>
    /// The place is divided by the scale of FieldUICanvas, so it fits while the overlay canvas has
    /// the same scale.
    /// </summary>
    private void PlayOnOverlay(EffectController mark, Vector2 place)
    {
        var canvas = Stage.OverlayFieldUICanvas;
        mark.Transform.SetParent(canvas.Transform, false);
        mark.SetLayer(canvas.SceneObject.Layer);
        (mark.Transform.LocalPosition, mark.Transform.LocalScale) = (new(ConvertWorldPositionForFieldUICanvas(place), 0), Vector3.One);
        mark.Play();
    }
}
