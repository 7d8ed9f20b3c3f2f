/*
 * Builds a test scene in which one enemy faces a party of avatars that keep attacking, so that its
 * effects can be watched under load. InitializeCore sets up the background, the avatars, the enemy
 * and the buttons in that order, with EnemyPlayer supplying the figures, the camera and the
 * animator states. Avatars act on timers of their own; the enemy moves when a button plays one of
 * its states. EnemyPlayer then stages whatever the clip asks for. Subscriptions are tied to this
 * scene object.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Features.EnemyPlayer;

/// <summary>
/// The base is given the class's name as a string, so renaming the class changes the scene that is
/// asked for.
/// </summary>
public sealed class EffectPerformanceCheckArgs() : SolvaneSceneArgsBase(nameof(EffectPerformanceCheck));

/// <summary>
/// Both parts are looked up anew at each read: the button on this very object, the text anywhere
/// below it, even if inactive.
/// </summary>
public sealed class ButtonWithText : ScriptComponent
{
    public Button Button => GetComponent<Button>()!;

    public TextElement ButtonName => GetComponentInChildren<TextElement>(includeInactive: true)!;
}

/// <summary>For who makes enemies: one of them against a busy party, with a button for each of its moves. No screen leads here.</summary>
public sealed class EffectPerformanceCheck : SolvaneSceneBase
{
    private const float AttackSeconds = 3;
    /// <summary>
    /// Avatars at 100 and the enemy at 2600 leave room between them for EnemyPlayer.BehindOrder,
    /// 1500: such effects are offset past the avatars but stay below the enemy.
    /// </summary>
    private const int AvatarOrder = 100;
    private const int EnemyOrder = 2600;

    private static readonly AvatarActionState[] attacks = [AvatarActionState.Attack, AvatarActionState.Magic, AvatarActionState.Support];

    [Stored]
    public Canvas FieldUICanvas { get; set; } = null!;

    [Stored]
    public SceneObject ObjectRoot { get; set; } = null!;

    [Stored]
    public BattleBackground BackgroundPrefab { get; set; } = null!;

    [Stored]
    public EnemyPlayer EnemyPlayer { get; set; } = null!;

    [Stored]
    public ButtonWithText SpecialButton { get; set; } = null!;

    [Stored]
    public ButtonWithText[] Buttons { get; set; } = [];

    [Stored]
    public Sprite PlayerStatusSprite { get; set; } = null!;

    [Stored]
    public Sprite EnemyStatusSprite { get; set; } = null!;

    public override IEnumerable<SceneArgsBase> RequiredScenes => [];

    protected override void InitializeCore()
    {
        var background = BackgroundPrefab.SceneObject.Copy(ObjectRoot.Transform).GetComponent<BattleBackground>()!;
        background.Initialize(EnemyPlayer.FieldCamera.OrthographicSize, cloneTemplate: true);
        background.HideInvisibles();
        foreach (var (i, avatar) in EnemyPlayer.Avatars.Index())
        {
            AddAvatar(avatar, i);
        }

        var enemy = EnemyPlayer.Enemy;
        // The order is set only once the figure has finished loading.
        enemy.Initialize(null, null).Subscribe(_ => enemy.SortingOrder = EnemyOrder).AddTo(this);
        CreateImageInFieldUICanvas(enemy.Transform.Position, EnemyStatusSprite, "EnemyUI0");
        BindButtons();
    }

    /// <summary>
    /// Gives each avatar a different look by walking through the masters with its index.
    /// </summary>
    private static AvatarInfoResponse LookOf(int index)
    {
        // Wraps round: with 5 ids, index 7 picks the one at 2. An empty list throws, as the
        // remainder is taken by zero, so each category used below needs at least one entry.
        int Pick(IEnumerable<int> ids) => ids.ElementAt(index % ids.Count());
        int Part(AvatarPartCategory category) => Pick(AvatarTextureAssetCache.ByPartCategoryAndPartId.Keys.Where(key => key.PartCategory == category).Select(key => key.PartId));
        int Dye(AvatarPartCategory category) => Pick(AvatarColorMasterCache.PartsByPartCategoryAndColorId.Keys.Where(key => key.PartCategory == category).Select(key => key.ColorId));
        return new()
        {
            AvatarHairId = Part(AvatarPartCategory.Hair),
            AvatarFaceId = Part(AvatarPartCategory.Face),
            AvatarHairColorId = Dye(AvatarPartCategory.Hair),
            AvatarEyeColorId = Dye(AvatarPartCategory.Eye),
        };
    }

    private void AddAvatar(AvatarFigure avatar, int index)
    {
        var jobs = JobMasterCache.ByJobId.Keys.ToList();
        avatar.Initialize(LookOf(index), jobs[index % jobs.Count], stencilMaskEnable: false, isHighResolution: false)
            .Do(_ =>
            {
                avatar.SetLayer(Layer.Field);
                avatar.SortingOrder = AvatarOrder;
            })
            .SelectMany(_ => Observable.Interval(AttackSeconds).Delay(Math.Max(0, (index * 0.5) + (2 * Math.Sin(index)))))
            .Subscribe(_ => avatar.AvatarAction.PlayAction(attacks.SampleOne(), updateAction: false))
            .AddTo(this);
        CreateImageInFieldUICanvas(avatar.Transform.Position, PlayerStatusSprite, $"PlayerUI{index}");
    }

    private void BindButtons()
    {
        // Holds the buttons not yet given to a state; the special button is not drawn from it.
        var free = new Queue<ButtonWithText>(Buttons);
        // TakeWhile is lazy and checks the queue before each state, so Dequeue below is not
        // reached with an empty queue.
        foreach (var name in EnemyPlayer.EnemyAnimatorStates.Select(static state => state.StateName).TakeWhile(_ => free.Count > 0))
        {
            // The idle state gets no button and uses none up. With wait, attack and special and
            // three buttons, attack takes the first, special takes SpecialButton and two are left
            // over.
            if (!name.Equals("wait", StringComparison.InvariantCultureIgnoreCase))
            {
                var button = name.Contains("special", StringComparison.InvariantCultureIgnoreCase) ? SpecialButton : free.Dequeue();
                button.ButtonName.Text = name;
                button.Button.OnClickAsObservable().Subscribe(_ => EnemyPlayer.EnemyAnimator.Play(name)).AddTo(this);
            }
        }

        // Buttons left without a state lose their label.
        free.ToList().ForEach(static button => button.ButtonName.Text = "");
    }

    /// <summary>
    /// Puts a still picture where a status display would sit, to add its drawing cost. The place is
    /// worked out once, so the marker does not follow the figure.
    /// </summary>
    private void CreateImageInFieldUICanvas(Vector3 position, Sprite sprite, string objectName)
    {
        var marker = new SceneObject(objectName) { Layer = FieldUICanvas.SceneObject.Layer }.AddComponent<Image>();
        // Keeps the marker's local values under the canvas, which the anchored position below
        // builds on.
        marker.Transform.SetParent(FieldUICanvas.Transform, keepWorldPlace: false);
        (marker.Sprite, marker.RaycastTarget) = (sprite, false);
        (marker.RectTransform.SizeDelta, marker.RectTransform.AnchoredPosition) = (sprite.Size, EnemyPlayer.ConvertWorldPositionForFieldUICanvas(position.AsVector2()));
    }
}
