using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>Which buttons a card has, and how they look.</summary>
public enum ButtonSetting
{
    Default,
    Nagative,
    DefaultAndDisableColor,
    Hidden,
    DefaultOnly,
    NagativeAndDisableColor,

    /// <summary>The player accepts or declines.</summary>
    Both,
    BothAndDisableColor,

    /// <summary>A card that is only looked at.</summary>
    None,
}

public enum MessaseType
{
    RecruitComment,
    UnionApeal,
}

public sealed record GuildListItemPresenterArgs
{
    /// <summary>Without a guild the card tells what <see cref="ViewUser"/> wishes for.</summary>
    public GuildResponse? Model { get; init; }

    /// <summary>Shown instead of the guild's master.</summary>
    public UserResponse? ViewUser { get; init; }

    public Enum? ActionTitle { get; init; }

    /// <summary>The action's if there is none.</summary>
    public Enum? NagativeTitle { get; init; }

    public ButtonSetting Button { get; init; }

    /// <summary>A grey button is switched off too. Otherwise it can still say why it is grey.</summary>
    public bool ButtonDisable { get; init; }

    public MessaseType MessaseType { get; init; }

    /// <summary>Stands for an appeal that the guild hasn't written. Without it, the guild's call for members does.</summary>
    public Enum? DefaultApeal { get; init; }

    /// <summary>The talk is with the player who is shown, not with the guild's master.</summary>
    public bool TalksToViewUser { get; init; }

    /// <summary>Whoever holds the portrait comes to the player's profile.</summary>
    public bool LeadsToProfile { get; init; }

    /// <summary>The player's own guild opens as at home, not as visitors see it.</summary>
    public bool LeadsHome { get; init; }

    public bool HasBothTimes { get; init; }
}

/// <summary>The card of a guild, or of a player who has none. Its owner says what the action buttons do.</summary>
public sealed class GuildListItemPresenter : GuildHeadPresenterBase<GuildListItemPresenterArgs>
{
    private static readonly Color unwanted = new(0.5f, 0.5f, 0.5f);

    private GuildListItemPresenterArgs args = null!;

    [Stored]
    public TextElement Style { get; set; } = null!;

    [Stored]
    public TextElement RoleText { get; set; } = null!;

    /// <summary>Fighter, sorcerer, hunter, healer.</summary>
    [Stored]
    public Image[] RollImages { get; set; } = [];

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public UIElement Buttons { get; set; } = null!;

    [Stored]
    public Button TalkButton { get; set; } = null!;

    [Stored]
    public Button DetailButton { get; set; } = null!;

    [Stored]
    public Button ActionButton { get; set; } = null!;

    [Stored]
    public Button NagativeButton { get; set; } = null!;

    public ButtonSetting ButtonSetting { get; private set; }

    public GuildResponse? Model => args.Model;

    private uint TalkPartner => args.Model is { } guild && !args.TalksToViewUser ? guild.MasterId : args.ViewUser!.Uid;

    public override void Initialize(GuildListItemPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        User.Initialize(Unit.Default, sceneShared);
        ReplaceModel(argument);
        TalkButton.SubscribeClick(sceneShared.CanUserInput, () => ChatContext.Instance.NavigateToPeer(TalkPartner)).AddTo(LifetimeDisposables);
        DetailButton.SubscribeClick(sceneShared.CanUserInput, OpenGuild).AddTo(LifetimeDisposables);
    }

    public void ReplaceModel(GuildListItemPresenterArgs argument)
    {
        args = argument;
        var user = args.ViewUser ?? args.Model!.MasterUser;
        ShowHead(args.Model, user, args.HasBothTimes);
        User.ProfileButton!.enabled = args.LeadsToProfile;
        if (args.Model is { } guild)
        {
            ShowGuild(guild);
        }
        else
        {
            ShowPlayer(user);
        }

        Caption(ActionButton, args.ActionTitle);
        Caption(NagativeButton, args.NagativeTitle ?? args.ActionTitle);
        TalkButton.SetInteractableWithSwitchPattern(TalkPartner != ApplicationContext.Current.Uid);
        DetailButton.Show(args.Model is not null);
        SetButton(args.Button);
    }

    public void SetButton(ButtonSetting setting)
    {
        ButtonSetting = setting;
        var isBoth = setting is ButtonSetting.Both or ButtonSetting.BothAndDisableColor;
        var isGrey = setting is ButtonSetting.DefaultAndDisableColor or ButtonSetting.NagativeAndDisableColor or ButtonSetting.BothAndDisableColor;
        Buttons.Show(setting != ButtonSetting.None);
        TalkButton.Show(setting is ButtonSetting.Default or ButtonSetting.DefaultAndDisableColor or ButtonSetting.Hidden);
        ActionButton.Show(isBoth || setting is ButtonSetting.Default or ButtonSetting.DefaultAndDisableColor or ButtonSetting.DefaultOnly);
        NagativeButton.Show(isBoth || setting is ButtonSetting.Nagative or ButtonSetting.NagativeAndDisableColor);
        foreach (var button in (Button[])[ActionButton, NagativeButton])
        {
            button.Interactable = !(isGrey && args.ButtonDisable);
            button.GetComponent<ImprexApplier>()!.SwitchPattern(isGrey ? ImprexPattern.Secondary : ImprexPattern.Primary);
        }
    }

    private static void Caption(Button button, Enum? title) => button.GetComponentInChildren<TextElement>(true)!.Text = title?.GetTerm() ?? "";

    private void ShowGuild(GuildResponse guild)
    {
        var apeal = string.IsNullOrEmpty(guild.GuildUnionApealComment) ? args.DefaultApeal?.GetTerm() ?? guild.RecruitComment : guild.GuildUnionApealComment;
        ShowWish(GuildSearchCondition.Of(guild), "募集職責", args.MessaseType == MessaseType.UnionApeal ? apeal : guild.RecruitComment);
    }

    private void ShowPlayer(UserResponse user)
    {
        ShowWish(GuildSearchCondition.Of(user.RequestGuildInviteSettings), "希望職責", GuildTexts.OrDefault(user.RequestGuildInviteSettings.Comment, Term.Guild.ApealCommentDeafult));
    }

    private void ShowWish(GuildSearchCondition wish, string roles, string comment)
    {
        Style.Text = $"{Term.Guild.Atmosphere.GetTerm()} {wish.Atmosphere.ToTermText()}　{Term.Guild.Experience.GetTerm()} {wish.Experience.ToTermText()}";
        (RoleText.Text, Message.Text) = (roles, comment);
        Message.Show(comment.Length > 0);
        foreach (var (image, isWanted) in RollImages.Zip(wish.GetRoles().ToArray()))
        {
            image.Color = isWanted ? Color.White : unwanted;
        }
    }

    private IObservable<Unit> OpenGuild() => args.LeadsHome && GuildModel.Instance().GuildStatus.Value?.GuildId.Value == args.Model!.GuildId
        ? GuildModelBase.NavigateOwnGuild()
        : NavigationService.Current.NavigateAsync(new OtherGuildTopSceneArgs { GuildId = args.Model!.GuildId }, SceneStackOperation.Push);
}
