/*
 * Gives two rows for the same SelectableChatMember: a card with a tick box, and a small panel for
 * somebody already chosen. Neither keeps the choice itself. A tap calls SetSelected on the model,
 * and what is seen follows from the model's IsSelected.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Menu.Presenters;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public sealed class SelectableChatMemberListPresenter : RowListPresenter<SelectableChatMember, SelectableChatMemberPresenterBase>;

/// <summary>A player's card with a box that a tap ticks.</summary>
public sealed class SelectableChatMemberPanelPresenter : SelectableChatMemberPresenterBase
{
    private static readonly Logger logger = new(nameof(SelectableChatMemberPanelPresenter));

    [Stored]
    public UserInfoPanelPresenter InfoPresenter { get; set; } = null!;

    [Stored]
    public UIElement ToggleImage { get; set; } = null!;

    /// <summary>
    /// Both subscriptions belong to the model and not to the row, or a recycled row would go on
    /// ticking the member it showed before.
    /// </summary>
    public override void ReplaceModel(SelectableChatMember model)
    {
        base.ReplaceModel(model);
        model.IsSelected.SubscribeToShowInPlace(ToggleImage).AddTo(ModelDependentDisposables);
        // The state is read at the tap, not when the row is bound. With 100 already chosen
        // SetSelected ignores a further tick and the box stays empty, while taking a tick away
        // still works.
        BaseButton.SubscribeTap(SceneShared.CanUserInput, () => model.SetSelected(!model.IsSelected.Value)).AddTo(ModelDependentDisposables);
    }

    protected override void InitializeParts(SelectableChatMember first) => first.Member.Value.GetUserInfoAsync(noCache: false)
        .Subscribe(info => InfoPresenter.Initialize(info, SceneShared), static error => logger.Warning(error))
        .AddTo(LifetimeDisposables);
}

/// <summary>Somebody chosen. A tap takes the choice back.</summary>
public sealed class SelectableChatMemberSimplePanelPresenter : SelectableChatMemberPresenterBase
{
    [Stored]
    public ChatMemberSimplePanelPresenter MemberPresenter { get; set; } = null!;

    public override void ReplaceModel(SelectableChatMember model)
    {
        base.ReplaceModel(model);
        // Sends the present member at once, which fills the panel for the new model.
        model.Member.Subscribe(MemberPresenter.ReplaceModel).AddTo(ModelDependentDisposables);
        // Taking back is never refused. In AddRoomMemberScene it also removes the member from
        // selection, and with that from the list of the chosen.
        BaseButton.SubscribeTap(SceneShared.CanUserInput, () => model.SetSelected(false)).AddTo(ModelDependentDisposables);
    }

    protected override void InitializeParts(SelectableChatMember first) => MemberPresenter.Initialize(first.Member.Value, SceneShared);
}
