using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>One place of the party on the continue panel. A tap raises whoever lies there.</summary>
public sealed class ResurectBattleMemberPresenter : TalmetBehaviour
{
    private const double TapSeconds = 1;

    [Stored]
    public Button ResurectBattleMemberButton { get; private set; } = null!;

    [Stored]
    public TextElement NameText { get; private set; } = null!;

    [Stored]
    public ImageElement FaceIcon { get; private set; } = null!;

    [Stored]
    public ImageElement RoleTypeIcon { get; private set; } = null!;

    [Stored]
    public RoleIconMiniSpriteSelector IconAtlas { get; private set; } = null!;

    [Stored]
    public ValueColorTint ValueColorTint { get; private set; } = null!;

    /// <summary>Shows while the member can be raised.</summary>
    [Stored]
    public UIElement Invitation { get; private set; } = null!;

    public void Initialize(Continue offer, IReadOnlyReactiveProperty<Player?> slot, SceneSharedParameters sceneShared)
    {
        slot.Subscribe(ShowMember).AddTo(LifetimeDisposables);

        // Most battles never need the faces.
        offer.IsContinueVisible.WhenTrue().SelectMany(slot).Select(LoadFace).Switch().SubscribeToImage(FaceIcon, invalidateMeasureOnChange: true).AddTo(LifetimeDisposables);

        var isDown = slot.Select(static member => member?.DeadStatus.Select(Continue.IsDown) ?? Observable.Return(false)).Switch();
        FlagStreams.All(isDown, offer.CanItemContinue).Subscribe(canRaise =>
        {
            ResurectBattleMemberButton.Interactable = ValueColorTint.Enable.Value = canRaise;
            Invitation.Show(canRaise);
        }).AddTo(LifetimeDisposables);

        ResurectBattleMemberButton.OnClickAsObservable().ThrottleFirst(TapSeconds)
            .SubscribeWithCondition(sceneShared.CanUserInput, _ => offer.RequestContinue(QuestBattleContinueType.ContinueItem, slot.Value)).AddTo(LifetimeDisposables);
        offer.OnSuccessContinueMemberId.Where(id => id == slot.Value?.Id)
            .SelectMany(static _ => BattleEffectAssets.QuestFront("VfxHealIcon").LoadAsync()).Subscribe(PlayOnFace).AddTo(LifetimeDisposables);
    }

    private static IObservable<Sprite?> LoadFace(Player? member) => member switch
    {
        { FaceIcon.Value: { } face } => face.LoadSpriteAsync(),
        { JobId: { } jobId } => AvatarIconFactory.Instance.CreateAsync(new AvatarIconParameter(jobId, member.AvatarInfo)),
        _ => Observable.Empty<Sprite?>(),
    };

    private void ShowMember(Player? member)
    {
        this.ShowInPlace(member is not null);
        NameText.Text = member?.Name ?? "";
        RoleTypeIcon.Sprite = IconAtlas.GetSprite(member?.RoleType ?? RoleType.None);
    }

    private void PlayOnFace(SceneObject? template)
    {
        if (template?.Copy(Transform).GetComponent<EffectController>() is { } effect)
        {
            effect.EndActionType = EffectEndActionType.Destroy;
            effect.SetLayer(SceneObject.Layer);
            effect.Play();
        }
    }
}
