/*
 * Shows one chat member in a recycled row, as portrait and name or, for the PlaceholderMember, as
 * a button that opens the choice of members. ReplaceModel sets both sides anew, since the row may
 * have shown the other kind before.
 */
using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Chat.Presenters;

public sealed class ChatMemberListPresenter : RowListPresenter<ChatMember, ChatMemberSimplePanelPresenter>;

/// <summary>A member's portrait and name, or the free place for more.</summary>
public sealed class ChatMemberSimplePanelPresenter : RecycledRowPresenter<ChatMember>
{
    /// <summary>
    /// InitializeParts hands this to the icon presenter once; after that a new model needs only a
    /// new value here.
    /// </summary>
    private readonly ReactiveProperty<AvatarIconParameter?> avatarIcon = new();

    [Stored]
    public AvatarIconPresenter AvatarIconPresenter { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    /// <summary>Stands in place of the portrait on the free place.</summary>
    [Stored]
    public Button EmptyButton { get; set; } = null!;

    public override void ReplaceModel(ChatMember model)
    {
        base.ReplaceModel(model);
        var isFree = model is PlaceholderMember;
        AvatarIconPresenter.Show(!isFree);
        EmptyButton.Show(isFree);
        (NameText.Text, avatarIcon.Value) = (isFree ? Term.Chat.SelectMember.GetTerm() : model.Name, model.GetAvatarIconParameter());
        // Bound for ordinary members too, whose button is hidden, so the tap matters on the free
        // place.
        Bind(EmptyButton, PlaceholderMember.Instance.RequestMemberSelect);
    }

    protected override void InitializeParts(ChatMember first) => AvatarIconPresenter.Initialize(avatarIcon, SceneShared);
}
