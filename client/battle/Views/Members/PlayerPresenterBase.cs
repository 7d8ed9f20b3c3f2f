/*
 * Stands a player's avatar on the battlefield and keeps it in step with the Player model.
 * InitializeSpineFigure builds the figure through BuildFigureAsync and Stand, and Stand stores it
 * in PlayerActor, which the other methods share. InitializeCore then subscribes to the member's
 * streams and turns them into poses, effects, mask changes and the colour of the grave. It reads
 * PlayerActor while it subscribes, so the figure has to stand before it runs. The subscriptions
 * are tied to LifetimeDisposables and end with it.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>A player on the battlefield: the avatar with its poses, its mode and its points.</summary>
public abstract partial class PlayerPresenterBase : BattleMemberPresenter<Player>
{
    private const string ModeSound = "SE_6017";
    private const int EmotionOrder = 8000;
    /// <summary>
    /// The wait between the mode's sound and voice, which start at once, and its visual effect.
    /// </summary>
    private const float ModeEffectDelay = 0.4f;

    [Stored]
    private SpriteRenderer _grave = null!;

    /// <summary>Where the gauges of a friend stand.</summary>
    [Stored]
    private Transform? UiPosition { get; set; }

    /// <summary>
    /// Used in place of UiPosition for a member that is not friendly. If the chosen one is unset,
    /// the gauges get no offset.
    /// </summary>
    [Stored]
    private Transform? ReverseUiPosition { get; set; }

    /// <summary>
    /// Copied for a member without a unique avatar; such a member needs a JobId as well.
    /// </summary>
    [Stored]
    private AvatarFigure _commonAvatarTemplate = null!;

    [Stored]
    private float _figureScale = 1;

    /// <summary>
    /// Copied for each bonus, so several can be in flight together.
    /// </summary>
    [Stored]
    private GpBonusGainEffectPresenter _gpBonusGainEffectTemplate = null!;

    [Stored]
    public GoisuPointGetEffectTextPresenter GoisuPointGetEffectTextTemplate { get; private set; } = null!;

    /// <summary>
    /// Null until Stand has run. PlayerAction reads through it and cannot be used before then.
    /// </summary>
    public AvatarBase PlayerActor { get; private set; } = null!;

    public IPlayerBattleAction PlayerAction => PlayerActor.AvatarBaseAction;

    public override Vector2 MessagePosition => WorldPositionData + MessagePositionOffset;

    protected override Vector2 UIReferencePositionOffset => (Member.IsFriendlyMember ? UiPosition : ReverseUiPosition)?.LocalPosition.ToVector2() ?? Vector2.Zero;

    protected override Vector2 MessagePositionOffset => Vector2.Zero;

    protected override Vector2 SkillNamePositionOffset => Vector2.Zero;

    /// <summary>
    /// Switches the skeleton's own scene object and not that of the presenter, so the presenter
    /// stays active while its avatar is hidden.
    /// </summary>
    public override void SwitchActorVisible(bool visible) => GetActor().Alive()?.SkeletonRenderer.SceneObject.SetActive(visible);

    /// <summary>
    /// The copy hangs under the field's effect root and not under this member, because
    /// GpGaugePresenter.EraseAll searches that root for bonuses to clear away.
    /// </summary>
    public override void CreateGpBonusGainEffect(int gp, GpGaugePresenter targetGauge, BattleImageNumber sprites) =>
        _gpBonusGainEffectTemplate.Copy(FieldPresenter.FieldEffectRoot.Transform).Initialize(new(this, gp, targetGauge, sprites));

    /// <summary>
    /// Makes two objects: the text on the overlay canvas and the badge under this member. The badge
    /// is handed the text, moves it along and destroys it at its own end. Since the load is tied to
    /// LifetimeDisposables, nothing is created if the presenter ends before the template arrives.
    /// </summary>
    public override void CreateBattleFeedEffect(GoisuGrade grade, uint point) => BattleEffectAssets.Common("VfxGoisuPointGet").LoadAsync().Subscribe(template =>
    {
        var text = GoisuPointGetEffectTextTemplate.Copy(FieldPresenter.GetOverlayFieldUICanvas().Transform);
        var badge = template!.Copy(Transform).GetComponent<GoisuPointGetEffectPresenter>()!;
        // Half a unit below the face bone's initial offset. The place is set once, so the badge
        // does not follow the head through a pose.
        badge.Transform.LocalPosition = new(Actor.Positions.InitialFaceBoneOffset + new Vector2(0, -0.5f), 0);
        text.Initialize(new(grade, point));
        badge.Initialize(new(FieldPresenter, grade, text));
    }).AddTo(LifetimeDisposables);

    protected override SpineFigure? GetActor() => PlayerActor;

    /// <summary>
    /// Force-hiding wins: with IsVisible true and IsForceHidden true the result is false.
    /// </summary>
    protected override IReadOnlyReactiveProperty<bool> GetIsActorVisible() =>
        Member.IsVisible.CombineLatest(Member.IsForceHidden, static (isVisible, isHidden) => isVisible && !isHidden).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);

    protected override float GetEffectScale(ActorEffectSettings? settings) => settings?.ScaleAvatar ?? 1;

    protected override Rect GetImageNumberRange() => BattlePresentationSettings.SettingsData.NumberEffectPositionRandomRangeAvatar;

    /// <summary>The voice, and the sounds of those of the player's companions that have their own.</summary>
    protected override IObservable<Unit> InitializeSoundAssets(Player member) => Observable.WhenAll(
    [
        base.InitializeSoundAssets(member),
        .. member.CommandSkills
            .Where(skill => skill.SourceCharacterId.HasValue && !member.BattleField.Parameters.CommandSkillEffectType.IsShort())
            .Select(static skill => $"BattleSummonSe_{CharacterMasterCache.ByCharacterId[skill.SourceCharacterId!.Value].CodeName}")
            .Where(SolvaneAudioResource.Exists)
            .Select(RequestSounds),
    ]);

    /// <summary>
    /// The layer and the flip are set once the figure's own Initialize has emitted. Stand has
    /// already mirrored the figure, so the flip here is what turns members that are not friendly
    /// the other way.
    /// </summary>
    protected override IObservable<Unit> InitializeSpineFigure(Player member, Camera fieldCamera) => BuildFigureAsync(member).Do(_ =>
    {
        PlayerActor.SetLayer(Layer.Field);
        PlayerActor.SetFlip(!member.IsFriendlyMember);
    });

    protected override void InitializeCore(int sortingOrder, IBattleFieldPresenter fieldPresenter)
    {
        base.InitializeCore(sortingOrder, fieldPresenter);
        // An avatar whose action is not an AvatarAction ignores emotions.
        Member.OnEmotionRequested().Subscribe(id => (Actor.Action as AvatarAction)?.PlayEmotion(id, Layer.Field, EmotionOrder)).AddTo(LifetimeDisposables);
        Member.StatusEffect.IsDancing.Subscribe(isDancing => PlayerAction.IsDancing = isDancing).AddTo(LifetimeDisposables);
        Member.StatusEffect.IsSleeping.Subscribe(isSleeping => PlayerAction.IsSleeping = isSleeping).AddTo(LifetimeDisposables);
        // Reacts to entering the mode only; the false that ends it is filtered out. Disposing of
        // this subscription also cancels an effect that is still waiting for its delay.
        Member.IsInMode.Where(static isInMode => isInMode).SelectMany(_ => ShowModeAsync()).Subscribe().AddTo(LifetimeDisposables);
        Member.IsViewCtResetEffect.Where(static isReset => isReset).SelectMany(_ => CreateSystemEffect("VfxCTReset")).Subscribe(ShowCtReset).AddTo(LifetimeDisposables);
        // Both conditions are needed: a field that hands out masks, and an AvatarFigure, whose
        // slots can be exchanged. A unique avatar gets no mask here.
        if (Member.BattleField is IMaskedBattleField masked && PlayerActor is AvatarFigure avatar)
        {
            // SelectMany does not cancel a change that is still running when the next id comes, so
            // an override of ChangeMaskAsync has to bear overlapping changes.
            masked.GetMemberFaceAccessoryId(Id).SelectMany(id => ChangeMaskAsync(masked, id, Wear(avatar, id))).Subscribe().AddTo(LifetimeDisposables);
        }

        _grave.FlipX = !Member.IsFriendlyMember;
        if (BlinkAnimation is { } blink)
        {
            blink.CurrentColor.Subscribe(color => _grave.Color = color).AddTo(LifetimeDisposables);
            // Skip(1) passes over the state at the time of subscribing, so the grave is touched
            // only when the highlight changes later.
            Member.IsModelHighlighted.Skip(1)
                .Subscribe(highlight => Member.BattleField.HighlightWithChildren(_grave.SceneObject, highlight.Item1, TutorialQuestEventMarkerTargetDetailCategory.memberModel))
                .AddTo(LifetimeDisposables);
        }
    }

    protected override void UpdateActorSlotVisibility()
    {
        // On a masked field the id comes from the field and is followed as it changes. Elsewhere
        // Observable.Return gives the avatar's own accessory once.
        var faceAccessory = (Member.BattleField as IMaskedBattleField)?.GetMemberFaceAccessoryId(Id) ?? Observable.Return(Member.AvatarInfo.AvatarFaceAccessoryId);
        faceAccessory.Subscribe(id => (PlayerActor as AvatarFigure)?.UpdateSlotVisibility(Member.AvatarInfo.AvatarHeaddressId, id)).AddTo(LifetimeDisposables);
    }

    /// <summary>Shows that a mask is put on or taken off.</summary>
    /// <param name="wearing">Changes the face accessory.</param>
    protected virtual IObservable<Unit> ChangeMaskAsync(IMaskedBattleField field, int faceAccessoryId, IObservable<Unit> wearing) => wearing;

    protected IObservable<EffectWrapper> CreateSystemEffect(string name, bool flip = false) => CreateVisualEffect(BattleEffectAssets.Common(name), flip);

    private static void ShowCtReset(EffectWrapper effect)
    {
        // Raised by one unit before it is shown, so that it does not appear at the lower place
        // first.
        effect.Value.Transform.Position += Vector3.UnitY;
        effect.Show();
    }

    private IObservable<Unit> Wear(AvatarFigure avatar, int faceAccessoryId) =>
        avatar.UpdateSlots(AvatarPartCategory.FaceAccessory, Member.AvatarInfo.AvatarSex, faceAccessoryId, null, false);

    private IObservable<Unit> BuildFigureAsync(Player member)
    {
        // A unique avatar takes precedence, and its JobId is then not looked at. With neither, the
        // exception is thrown by the call itself and does not arrive through the observable.
        if (member.AvatarInfo.UniqueAvatarAsset is { } asset)
        {
            return asset.LoadAssetAsync<SceneObject>().SelectMany(template => Stand(template!.GetComponent<UniqueAvatarFigure>()!).Initialize(false));
        }

        return member.JobId is { } jobId
            ? Stand(_commonAvatarTemplate).Initialize(member.AvatarInfo, jobId, false, false)
            : throw new ArgumentException($"Member {member.Name}(ID:{member.Id}) does not have unique avatar and JobID");
    }

    /// <summary>The figure is mirrored: avatars are drawn facing right, and friends face left.</summary>
    private T Stand<T>(T template)
        where T : AvatarBase
    {
        var figure = template.Copy(Transform);
        (figure.Transform.LocalPosition, figure.Transform.LocalScale) = (Vector3.Zero, new(-1, 1, 1));
        figure.SetScale(_figureScale);
        // Set before the caller starts the figure's Initialize, so PlayerActor can already be read
        // while the figure is still loading.
        PlayerActor = figure;
        return figure;
    }

    /// <summary>
    /// The sound and the voice start when the method is called, not when its result is subscribed
    /// to; only the effect waits for the timer.
    /// </summary>
    private IObservable<EffectWrapper> ShowModeAsync()
    {
        SolvaneAudioPlayer.SE.Play(ModeSound);
        Member.PlayVoice(BattleVoice.Musou, false);
        return Observable.Timer(ModeEffectDelay).SelectMany(_ => CreateVisualEffect(ModeSkill.InvokeEffect, false)).Do(static effect => effect.Show());
    }
}
