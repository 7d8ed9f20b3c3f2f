using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>An effect in the middle of the field, mirrored when an enemy causes it.</summary>
public class FieldVisualEffect(TimeSpan startTime, IBattleFieldPresenter field, IBattleMemberPresenter? executor, int effectId) : PresentationEffectBase(startTime)
{
    public IBattleFieldPresenter Field { get; } = field;

    public IBattleMemberPresenter? Executor => executor;

    public int EffectId => effectId;

    public EffectWrapper? Effect { get; private set; }

    public override IObservable<Unit> LoadAsync() => Field.Model.Visual.GetEffect(BattleEffectAssets.ById(effectId), setLayerToField: false)
        .Do(lent =>
        {
            Effect = lent.AddTo(LifetimeDisposables);
            lent.Value.Transform.Position = Field.GetSceneObject().Transform.TransformPoint(new(Field.ToWorldPosition(Vector2.Zero), 0));
            lent.Value.SortingOrderOffset += BattleOrderInLayers.FrontFieldEffects;
            lent.Value.FaceLike(executor);
        })
        .ToUnit();

    protected override void Play()
    {
        if (Effect is not null)
        {
            SetLayer(Effect.Value);
            Effect.Show();
        }
    }

    protected virtual void SetLayer(EffectController effect) => effect.FollowCamera(Field).AddTo(LifetimeDisposables);
}

internal static class FieldEffectExtensions
{
    extension(EffectController effect)
    {
        /// <summary>Keeps the effect in the picture when the view changes to a great skill's own camera and back, until it ends.</summary>
        public IDisposable FollowCamera(IBattleFieldPresenter view) => view.Model.Visual.IsFieldCameraActive
            .TakeUntil(effect.EndEffectAsObservable())
            .Subscribe(isField => effect.SetLayer((int)(isField ? Layer.Field : Layer.SpecialSkill)));

        /// <summary>Mirrors the effect for a member of the other side, unless it doesn't want that.</summary>
        public void FaceLike(IBattleMemberPresenter? member)
        {
            var mirrors = member is { Member.IsFriendlyMember: false } && effect.GetComponent<ActorEffectSettings>() is not { IgnoreFlip: true };
            effect.Transform.LocalScale = effect.Transform.LocalScale with { X = mirrors ? -1 : 1 };
        }
    }
}
