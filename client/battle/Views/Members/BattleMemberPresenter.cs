using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>Somebody on the battlefield, whether player or enemy: the figure and its places.</summary>
public abstract partial class BattleMemberPresenter : TalmetBehaviour, IBattleMemberPresenter, IEffectInitializer
{
    private static readonly Logger logger = new(nameof(BattleMemberPresenter));

    /// <summary>The member's gauges and banners.</summary>
    [Stored]
    public SceneObject BattleMemberFieldUITemplate { get; private set; } = null!;

    public BattleMember Member { get; private set; } = null!;

    public IBattleFieldPresenter FieldPresenter { get; private set; } = null!;

    public int Id => Member.Id;

    public int Position => Member.Position;

    /// <summary>The figure; there is none until it is built.</summary>
    public SpineFigure Actor => GetActor()!;

    /// <summary>None while the figure is hidden: the fallen don't flinch, and nobody waits for them to pose.</summary>
    public IBattleAction? Action => GetActor().Alive() is { SkeletonRenderer.SceneObject.ActiveInHierarchy: true } figure ? figure.BattleAction : null;

    /// <summary>The figure's place in the order of drawing while no show lifts it.</summary>
    public int OriginalSortingOrder { get; set; }

    public bool IsShadowVisible
    {
        get => Actor.IsShadowVisible;
        set => Actor.IsShadowVisible = value;
    }

    /// <summary>Where the member stands.</summary>
    public Vector2 WorldPositionData { get; set; }

    /// <summary>The same without an enemy's own offset.</summary>
    public Vector2 UIReferencePositionData { get; set; }

    public Vector2 UIReferencePosition => UIReferencePositionData + UIReferencePositionOffset;

    public Vector2 Center => CalculateBonePosition(Actor.Positions.CenterBoneOffset);

    public Vector2 Bottom => CalculateBonePosition(Actor.Positions.BottomBoneOffset);

    public Vector2 Face => CalculateBonePosition(Actor.Positions.FaceBoneOffset);

    public Vector2 InitialCenter => CalculateBonePosition(Actor.Positions.InitialCenterBoneOffset);

    public Vector2 InitialBottom => CalculateBonePosition(Actor.Positions.InitialBottomBoneOffset);

    public Vector2 InitialFace => CalculateBonePosition(Actor.Positions.InitialFaceBoneOffset);

    public virtual Vector2 MessagePosition => WorldPositionData + (Actor.IsMessagePosition() ? MessagePositionOffset : CrownOffset);

    public virtual Vector2 SkillNamePosition => WorldPositionData + (Actor.IsSkillNamePosition() ? SkillNamePositionOffset : CrownOffset);

    /// <summary>Where an enemy's counts stand, by the part that each belongs to.</summary>
    public virtual IEnumerable<(int PartId, Transform Place)> SkillCountParts => [];

    protected abstract Vector2 UIReferencePositionOffset { get; }

    protected abstract Vector2 MessagePositionOffset { get; }

    protected abstract Vector2 SkillNamePositionOffset { get; }

    /// <summary>About the top of a figure that has no marks of its own, where words don't hide its face.</summary>
    private Vector2 CrownOffset => Actor.Positions.CenterBoneOffset * new Vector2(1, 2.6f);

    private float Facing => Actor.IsFacingRight() ? 1 : -1;

    public Vector2 CalculateBonePosition(Vector2 boneOffset) => Transform.LocalPosition.ToVector2() + (boneOffset * new Vector2(Facing, 1));

    public Vector3 GetWorldPosition(GeneratePosition position, PositionTiming positionTiming) =>
        Transform.Parent!.TransformPoint(new(CalculateBonePosition(Actor.Positions.GetBoneOffset(position, positionTiming)), Transform.LocalPosition.Z));

    /// <param name="member">Who will stand here.</param>
    public void SetLocalPositionAndApplyMisc(Vector2 position, BattleMember member)
    {
        UIReferencePositionData = position;
        WorldPositionData = member is Enemy enemy ? position + new Vector2(enemy.WorldOffsetX, enemy.WorldOffsetY) : position;
        Transform.LocalPosition = new(WorldPositionData, 0);
    }

    /// <summary>Moves the view so that the figure's root stands on its place.</summary>
    public void AdjustMemberRootPosition()
    {
        var root = Actor.Skeleton.RootBone;
        var shift = new Vector2(-Facing * root.WorldX, -root.WorldY) * Actor.Scale;
        WorldPositionData += shift;
        UIReferencePositionData += shift;
        Transform.LocalPosition = new(WorldPositionData, 0);
    }

    /// <summary>A figure that a show has lifted stays in front until the show puts it back.</summary>
    public void SetDrawOrder(int sortingOrder)
    {
        if (Actor.SortingOrder == OriginalSortingOrder)
        {
            Actor.SortingOrder = sortingOrder;
        }

        OriginalSortingOrder = sortingOrder;
    }

    public void SetSortingOrderOffset(EffectController target, Priority priority) => target.SortingOrderOffset = priority.GetEffectOrderInLayer(Actor.SortingOrder);

    /// <param name="sortingOrder">None is the figure's own.</param>
    public void SetLayer(Layer layer, int? sortingOrder)
    {
        Actor.SetLayer(layer);
        Actor.SortingOrder = sortingOrder ?? OriginalSortingOrder;
    }

    public virtual void InitializeLayer()
    {
        foreach (var part in SceneObject.ChildrenAndSelf())
        {
            part.Layer = (int)Layer.Field;
        }
    }

    public abstract void ShowDeadImmediate();

    public abstract void SwitchActorVisible(bool visible);

    public virtual void DropGil()
    {
    }

    public virtual void DropItemBox()
    {
    }

    public virtual IObservable<Unit> ShowFriendlyJoinAsync() => Observable.ReturnUnit();

    public virtual IObservable<Unit> ShowSummonedAsync() => Observable.ReturnUnit();

    public virtual void CreateGpBonusGainEffect(int gp, GpGaugePresenter targetGauge, BattleImageNumber sprites)
    {
    }

    public virtual void CreateBattleFeedEffect(GoisuGrade grade, uint point)
    {
    }

    protected abstract SpineFigure? GetActor();

    protected abstract IReadOnlyReactiveProperty<bool> GetIsActorVisible();

    protected abstract float GetEffectScale(ActorEffectSettings? settings);

    /// <summary>Where numbers scatter around the middle of a friend; for the other side it is mirrored.</summary>
    protected abstract Rect GetImageNumberRange();

    protected abstract void ShowResurrectImmediate();

    protected abstract void ShowDyingActionImmediate();

    protected abstract IObservable<Unit> ShowDyingActionAsync();

    protected abstract IObservable<Unit> ShowInModeInvocationAsync();

    protected virtual IObservable<Unit> ShowDeadAsync() => Observable.ReturnUnit();

    protected virtual IObservable<Unit> ShowResurrectAsync()
    {
        Member.ShowCommonDeadAction = true;
        Member.PlayVoice(BattleVoice.Resurrect, false);
        return Observable.ReturnUnit();
    }

    /// <summary>Starts the effects that belong to the figure for good.</summary>
    protected virtual void InitializeUniqueEffect()
    {
    }

    protected virtual void UpdateActorSlotVisibility()
    {
    }
}

/// <summary>The view of a player or of an enemy.</summary>
public abstract class BattleMemberPresenter<TMember> : BattleMemberPresenter
    where TMember : BattleMember
{
    public new TMember Member => (TMember)base.Member;

    public BattleMemberFieldUIPresenter<TMember>? FieldUIPresenter { get; set; }

    /// <summary>Builds the figure and loads the voice; only then does the view begin to follow the member.</summary>
    public IObservable<Unit> InitializeAsync(TMember member, Camera fieldCamera, int sortingOrder, IBattleFieldPresenter fieldPresenter)
    {
        Take(member, fieldPresenter);
        InitializeLayer();
        return Observable.WhenAll(InitializeSoundAssets(member), InitializeSpineFigure(member, fieldCamera)).Do(_ => Begin(sortingOrder));
    }

    protected abstract IObservable<Unit> InitializeSpineFigure(TMember member, Camera fieldCamera);

    protected virtual IObservable<Unit> InitializeSoundAssets(TMember member) =>
        member.VoiceId < 1 ? Observable.ReturnUnit() : RequestSounds($"BattleVoice_{member.VoiceId:000000}");

    /// <summary>Keeps a sheet of sounds for as long as the view lives, and tells when it is loaded.</summary>
    protected IObservable<Unit> RequestSounds(string sheet) =>
        SolvaneAudioResource.Request(sheet)?.AddTo(LifetimeDisposables).WaitForDone() ?? Observable.ReturnUnit();
}
