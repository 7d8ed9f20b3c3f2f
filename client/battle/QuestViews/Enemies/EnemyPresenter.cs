using Solvane.Enums;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.EnemyCreaation;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Responses.Asset;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>A monster on the field.</summary>
public sealed partial class EnemyPresenter : BattleMemberPresenter<Enemy>
{
    private const float MasterScale = 10000;

    private readonly ReactiveProperty<bool> isActorVisible = new(true);
    private EnemyFigure? figure;
    private Vector3 ownScale;

    /// <summary>For enemies who don't bring their own.</summary>
    [Stored]
    private SkillCountPatternPresenter _skillCountTemplate = null!;

    public new EnemyFigure Actor => figure!;

    public new EnemyAction Action => Actor.EnemyAction;

    public EnemyEntranceType EntranceType => Member.EnemyEntranceType;

    public SkillCountPatternPresenter SkillCountPattern { get; private set; } = null!;

    public override IEnumerable<(int PartId, Transform Place)> SkillCountParts => SkillCountPattern.Parts.Select(static part => (part.PartId, part.Transform));

    protected override Vector2 UIReferencePositionOffset => new(Member.UIOffsetX, Member.UIOffsetY);

    protected override Vector2 MessagePositionOffset => Actor.Positions.MessageOffset + (new Vector2(Member.MessageOffsetX, Member.MessageOffsetY) * Actor.Scale);

    protected override Vector2 SkillNamePositionOffset => Actor.Positions.SkillNameOffset + (new Vector2(Member.SkillNameOffsetX, Member.SkillNameOffsetY) * Actor.Scale);

    public override void SwitchActorVisible(bool visible) => isActorVisible.Value = visible;

    protected override SpineFigure? GetActor() => figure;

    protected override IReadOnlyReactiveProperty<bool> GetIsActorVisible() =>
        FlagStreams.All(isActorVisible, Member.IsVisible).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);

    protected override float GetEffectScale(ActorEffectSettings? settings) => settings is null ? 1 : BySize(settings.ScaleS, settings.ScaleM, settings.ScaleL);

    protected override Rect GetImageNumberRange()
    {
        var settings = BattlePresentationSettings.SettingsData;
        return BySize(settings.NumberEffectPositionRandomRangeEnemyS, settings.NumberEffectPositionRandomRangeEnemyM, settings.NumberEffectPositionRandomRangeEnemyL);
    }

    protected override QuorinDynamicAsset<SceneObject> GetWaitEffectControllerTemplate(CommandSkill commandSkill) =>
        Member.EnemyType.IsBoss() && commandSkill.IsSpecialSkill ? BattleEffectAssets.Common("VfxBossSpecialWaitState") : base.GetWaitEffectControllerTemplate(commandSkill);

    protected override IObservable<Unit> InitializeSoundAssets(Enemy member) => Observable.WhenAll(
        base.InitializeSoundAssets(member),
        member.Master.BattleBossSeName is { Length: > 0 } name ? RequestSounds($"BattleBossSe_{name}") : Observable.ReturnUnit());

    protected override IObservable<Unit> InitializeSpineFigure(Enemy member, Camera fieldCamera) => Observable
        .Zip(
            Load<SceneObject>(member.Master.SpineModel),
            Load<SceneObject>(member.Master.SkillCountPattern),
            Load<Texture>(member.Master.SpineTexture),
            Load<Texture>(member.Master.SpineAlphaTexture),
            static (model, counts, texture, alpha) => (Model: model, Counts: counts, Texture: texture, Alpha: alpha))
        .SelectMany(assets =>
        {
            var built = assets.Model?.Copy(Transform).GetComponentInChildren<EnemyFigure>(includeInactive: true) ?? throw new InvalidDataException($"Enemy {member.EnemyId} has no figure.");
            return built.Initialize(assets.Texture, assets.Alpha).Do(_ =>
            {
                figure = built;
                built.SetLayer(Layer.Field);
                built.SetScale(member.Master.Scale / MasterScale);
                Action.ActionController?.FieldCamera = fieldCamera;
                SkillCountPattern = (assets.Counts?.GetComponent<SkillCountPatternPresenter>() ?? _skillCountTemplate).Copy(Transform);
                SkillCountPattern.Initialize(member, built);
            });
        });

    protected override void InitializeCore(int sortingOrder, IBattleFieldPresenter fieldPresenter)
    {
        ownScale = Transform.LocalScale;
        base.InitializeCore(sortingOrder, fieldPresenter);
        Member.StatusEffect.IsDancing.Subscribe(isDancing => Action.IsDancing = isDancing && Member.HasDanceMotion).AddTo(LifetimeDisposables);
        Member.StatusEffect.IsSpecialWait.Subscribe(isPoised => Action.IsSpecialWait = isPoised).AddTo(LifetimeDisposables);
        if (Action.ActionController is { } controller)
        {
            Observe(controller);
        }

        if (Member.IsDead)
        {
            ShowDeadImmediate();
        }
        else
        {
            Member.IsFieldUIVisibleForSelf.Value = !Member.IsInAppearing;
        }
    }

    protected override void InitializeUniqueEffect()
    {
        Member.StatusEffect.OnStatusEffectVisualEffectAddRequestedByUniqueEffect().Subscribe(effect => Trigger(effect.UniqueEffectName)).AddTo(LifetimeDisposables);
        Member.StatusEffect.OnStatusEffectVisualEffectRemoveRequestedByUniqueEffect().Subscribe(effect => Trigger(effect.UniqueEffectRemoveName)).AddTo(LifetimeDisposables);
    }

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        EndDeathAura();
        if (!IsDestoyed)
        {
            Destroy(SceneObject);
        }
    }

    private static IObservable<T?> Load<T>(QuorinAssetSourceResponse? source)
        where T : class => string.IsNullOrEmpty(source?.AssetPath) ? Observable.Return<T?>(null) : source.LoadAssetAsync<T>();

    private T BySize<T>(T small, T medium, T large) => Member.Size switch
    {
        EnemySize.M => medium,
        EnemySize.L => large,
        _ => small,
    };

    /// <summary>A figure's clips can have a camera, effects and fades of their own.</summary>
    private void Observe(EnemyActionController controller)
    {
        var visual = Member.BattleField.Visual;
        // It lasts as long as the figure: one that goes in the middle of a great move gives the picture back.
        controller.OnUniqueCameraActiveChangedAsObservable.Subscribe(isActive => visual.IsFieldCameraActive.Value = !isActive);
        controller.OnBeforeUniqueEffectPlayAsObservable
            .Subscribe(effect => effect.SortingOrderOffset = effect.GetComponent<ActorEffectSettings>().GetEffectOrderInLayer(Actor.SortingOrder)).AddTo(LifetimeDisposables);
        controller.OnFadeOutAsObservable.Subscribe(visual.FadeOut).AddTo(LifetimeDisposables);
        controller.OnFadeInAsObservable.Subscribe(visual.FadeIn).AddTo(LifetimeDisposables);
    }

    private void Trigger(string? uniqueEffectName)
    {
        if (!string.IsNullOrEmpty(uniqueEffectName) && Actor.GetUniqueEffectAnimator(this, Actor.SortingOrder, flip: true) is { } animator)
        {
            animator.SetInteger("Grade", (int)Member.Grade);
            animator.SetInteger("Element", (int)Member.Element);
            animator.SetTrigger(uniqueEffectName);
        }
    }
}
