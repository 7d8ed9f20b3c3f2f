using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Tools;
using Talmet.Quorin;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The view of a battlefield, as far as all kinds of battle share it. Each kind adds its enemies and its own shows.</summary>
public abstract partial class BattleFieldPresenterBase : TalmetBehaviour, IBattleFieldPresenter
{
    /// <summary>The seconds that the winners get for their last words.</summary>
    public const float GameClearWaitSpeachTime = 2;

    public const float BattleFeedDelayTime = 0.2f;

    /// <summary>Out of sight of every camera.</summary>
    public static readonly Vector2 EffectAwayPosition = new(9999, 9999);

    private const int HindmostOrder = 2100;
    private const int OrderStep = 50;

    private readonly List<IReadOnlyList<IBattleMemberPresenter>> parties = [];

    [Stored]
    private Canvas _mainUICanvas = null!;

    [Stored]
    private SceneObject _topPanel = null!;

    [Stored]
    private CommandPanelPresenter _commandPanelPresenter = null!;

    public abstract BattleField Model { get; }

    public BattleStage Stage => field ??= GetComponent<BattleStage>()!;

    public Camera FieldCamera => Stage.FieldCamera;

    public Transform FieldCameraOffset => Stage.FieldCameraOffset;

    public PlayerPartyPresenter PlayerParty => Stage.PlayerParty;

    public CommandPanelPresenter CommandPanelPresenter => _commandPanelPresenter;

    public SceneObject FieldEffectRoot => Stage.FieldEffectRoot;

    public CompositeDisposable LifeTimeDisposables => LifetimeDisposables;

    public BattleBackground Background { get; set; } = null!;

    public SceneSharedParameters SceneShared { get; set; } = null!;

    public LagDetector? LagDetector { get; private set; }

    /// <summary>Pulls places towards the middle on screens that are narrower than the design.</summary>
    public static float MemberHorizontalPositionAdjuestRatio()
    {
        var ratio = GameScreen.Width / GameScreen.Height / ((float)GameScreen.DefaultWidth / GameScreen.DefaultHeight);
        return Math.Min((2 * ratio) - 1, 1);
    }

    /// <summary>Puts those who stand lower in front. Of two at one height, the first is in front.</summary>
    public static void SortBattleMemberDrawOrder(IEnumerable<Transform> partyMember1, IEnumerable<Transform>? partyMember2 = null)
    {
        var order = HindmostOrder;
        foreach (var member in partyMember1.Concat(partyMember2 ?? []).OrderBy(static member => member.Position.Y).Reverse())
        {
            member.GetComponent<BattleMemberPresenter>()?.SetDrawOrder(order);
            order += OrderStep;
        }
    }

    /// <summary>Moves all that carry a component to another parent, where they keep their local places.</summary>
    public static void SubstituteParent<T>(SceneObject newRoot, SceneObject oldRoot)
        where T : Component
    {
        foreach (var component in oldRoot.GetComponentsInChildren<T>())
        {
            component.Transform.SetParent(newRoot.Transform, false);
        }
    }

    public static void SetPlayerPartyFieldUIVisible(PartyPresenter<Player> partyPresenter, bool isVisible)
    {
        foreach (var view in partyPresenter.MemberPresenters)
        {
            view.Member.IsFieldUIVisibleForSelf.Value = isVisible;
        }
    }

    public Camera GetFieldCamera() => Stage.FieldCamera;

    public Transform GetFieldCameraOffset() => Stage.FieldCameraOffset;

    public Camera GetAvatarBattleMessageCamera() => Stage.AvatarBattleMessageCamera;

    public Canvas GetFieldUICanvas() => Stage.FieldUICanvas;

    public Canvas GetOverlayFieldUICanvas() => Stage.OverlayFieldUICanvas;

    public Canvas GetScreenUICanvas() => Stage.ScreenUICanvas;

    public Canvas GetMainUICanvas() => _mainUICanvas;

    public Canvas GetOverlayEffectCanvas() => Stage.OverlayEffectCanvas;

    public Canvas GetSpectacleUICanvas() => Stage.SpectacleUICanvas;

    public Canvas GetAvatarBattleMessageUICanvas() => Stage.AvatarBattleMessageUICanvas;

    public SceneObject GetTopPanel() => _topPanel;

    public SceneObject GetSceneObject() => SceneObject;

    public TargetLineEffectEmitter GetTargetLineEmitter() => Stage.TargetLineEmitter;

    public SpriteRenderer GetFieldCoverBlackSpriteRenderer() => Stage.FieldCoverBlackSpriteRenderer;

    public RoleSkillNamePresenter GetRoleSkillNamePresenter() => Stage.RoleSkillNamePresenter;

    public LagDetector? GetLagDetector() => LagDetector;

    public virtual GpGaugePresenter? GetGpGaugePresenter() => null;

    public virtual Vector2 GetRoleSkillOffset(int weaponIndex) => Vector2.Zero;

    /// <summary>What the field's camera sees.</summary>
    public Vector2 GetWorldSize() => new Vector2(GameScreen.Width / GameScreen.Height, 1) * 2 * FieldCamera.OrthographicSize;

    /// <param name="position">As a fraction of the screen.</param>
    public Vector2 ToWorldPosition(Vector2 position) => position * GetWorldSize();

    public virtual float FieldUIHorizontalPositionAdjuestRatio() => MemberHorizontalPositionAdjuestRatio();

    /// <param name="worldPosition">From the middle of the field.</param>
    public Vector2 ConvertWorldPositionForFieldUICanvas(Vector2 worldPosition) =>
        worldPosition * new Vector2(FieldUIHorizontalPositionAdjuestRatio(), 1) / Stage.FieldUICanvas.Transform.LocalScale.X;

    /// <summary>Searches the parties in the order in which they were added.</summary>
    public IBattleMemberPresenter? Find(int battleMemberId)
    {
        foreach (var party in parties)
        {
            for (var i = 0; i < party.Count; i++)
            {
                if (party[i].Id == battleMemberId)
                {
                    return party[i];
                }
            }
        }

        return null;
    }

    /// <summary>Sorts the members of all parties by where they stand.</summary>
    public void SortBattleMemberDrawOrder() =>
        SortBattleMemberDrawOrder(parties.SelectMany(static party => party).Select(static view => ((Component)view).Transform));

    /// <summary>Drops the background and lets it come up to its place again.</summary>
    public IObservable<Unit> RiseBackground(float distance, float duration, Easing easing)
    {
        var height = Background.Transform.Position.Y;
        var tween = WorldYTween.Add(Background.SceneObject, duration, height).SetEasing(easing);
        tween.From = tween.value = height - distance;
        return tween.OnCompleteAsObservable().DoOnCancel(() => Background.Alive()?.Transform.Position(y: height));
    }

    public void ResetRiseBackground() => Background.Transform.LocalPosition = Vector3.Zero;

    /// <summary>The field gives way while a show has a camera of its own.</summary>
    public virtual void FieldCameraSetActiveApply(bool isActive)
    {
        FieldCamera.SceneObject.SetActive(isActive);
        Stage.ScreenUICanvas.enabled = isActive;
    }

    /// <summary>Gives a member its gauges and banners, as soon as their canvas is there.</summary>
    public void AddFieldUIFor<TMember>(BattleMemberPresenter<TMember> battleMember)
        where TMember : BattleMember
    {
        var canvas = Stage.FieldUICanvas;
        (canvas.SceneObject.ActiveSelf ? Observable.ReturnUnit() : canvas.OnEnableAsObservable().Take(1))
            .Subscribe(_ => AddFieldUICore(battleMember)).AddTo(LifetimeDisposables);
    }

    private void AddFieldUICore<TMember>(BattleMemberPresenter<TMember> view)
        where TMember : BattleMember
    {
        var fieldUI = view.BattleMemberFieldUITemplate.Copy(Stage.FieldUICanvas.Transform).GetComponent<BattleMemberFieldUIPresenter<TMember>>()!;
        fieldUI.Transform.SetAsFirstSibling();
        QuorinUtility.SetLayer(Stage.FieldUICanvas.SceneObject, fieldUI.SceneObject, true);
        view.FieldUIPresenter = fieldUI;
        fieldUI.Locate(view, this);
        fieldUI.Initialize(view.Member, SceneShared);
    }
}
