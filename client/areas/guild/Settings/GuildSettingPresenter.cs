/*
 * Binds the guild's profile to its fields in both directions. Initialize subscribes each field to
 * the current status through Edit for text and Choose for popups, and both send the player's
 * changes back through GuildStatus. Each remembers the last value from the status, to restore it
 * after a failure. RoleChange locks or unlocks the fields as the player's rights change.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.GuildBattle;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>The profile of the player's guild. Managers change it in place; a field whose change fails shows the old value again.</summary>
public sealed class GuildSettingPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public TextElement GuildId { get; set; } = null!;

    [Stored]
    public InputField GuildName { get; set; } = null!;

    [Stored]
    public InputField Message { get; set; } = null!;

    /// <summary>What tells managers that they can write.</summary>
    [Stored]
    public UIElement[] EditMarks { get; set; } = [];

    [Stored]
    public SelectListPopupPresenter Title { get; set; } = null!;

    [Stored]
    public SelectListPopupPresenter Atmosphere { get; set; } = null!;

    [Stored]
    public SelectListPopupPresenter Experience { get; set; } = null!;

    [Stored]
    public SelectListPopupPresenter AutoApproval { get; set; } = null!;

    [Stored]
    public TextElement BattleTime1 { get; set; } = null!;

    [Stored]
    public TextElement BattleTime2 { get; set; } = null!;

    [Stored]
    public UIElement BattleEntry2Panel { get; set; } = null!;

    private static GuildModel Guild => GuildModel.Instance();

    private static GuildStatus Status => Guild.LastStatus;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared)
    {
        BattleEntry2Panel.Show(!GuildBattleParameterMasterCache.DisabledSecondEntry);
        // Gets no choices here, unlike the next three: the titles a guild has come with its status
        // and are filled in by the HasTitles subscription below.
        Title.Initialize(new() { Title = Term.Guild.GuildTitle.GetTerm(), HorizontalNum = 1 }, sceneShared);
        Atmosphere.Initialize(new() { Title = Term.Guild.Atmosphere.GetTerm(), SelectList = SelectListExtentions.AtmosphereSelectList.ToChoices() }, sceneShared);
        Experience.Initialize(new() { Title = Term.Guild.Experience.GetTerm(), SelectList = SelectListExtentions.ExperienceSelectList.ToChoices() }, sceneShared);
        AutoApproval.Initialize(new() { Title = Term.Guild.AutoJoin.GetTerm(), SelectList = SelectListExtentions.OnOffBooleanList.ToChoices() }, sceneShared);
        // Popup keys are strings, so each getter writes the value as text and each sender parses
        // it back; the two must stay a matching pair with the keys in the choice lists. An empty
        // guild name opens an error dialog in place of a request. IsManager is read again whenever
        // the member list changes.
        new CompositeDisposable(
            Guild.Follow(static status => status.GuildId).SubscribeToText(GuildId),
            Guild.Follow(static status => status.BattleEntry1).Select(static entry => GuildTexts.OfEntry(entry)).SubscribeToText(BattleTime1),
            Guild.Follow(static status => status.BattleEntry2).Select(static entry => GuildTexts.OfEntry(entry)).SubscribeToText(BattleTime2),
            Guild.Follow(static status => status.HasTitles).Subscribe(titles => Title.SelectList = [.. (titles ?? []).Select(static title => ($"{title.TitleId}", title.Name))]),
            Guild.Follow(static status => status.Users.Select(_ => status.IsManager)).Subscribe(RoleChange),
            Edit(GuildName, TextLimits.GuildName, static status => status.Name, static name =>
                name.Length == 0 ? GuildDialogs.Tell(Term.Shared.Error, Term.Guild.InputGuildNameTitle) : Status.UpdateName(name)),
            Edit(Message, TextLimits.GuildMessage, static status => status.Message, static message => Status.UpdateMessage(message)),
            Choose(Title, static status => status.Title.Select(static title => $"{title?.TitleId}"), static key => Status.UpdateTitle(int.Parse(key))),
            Choose(Atmosphere, static status => status.Atmosphere.Select(static value => $"{value}"), static key => Status.UpdateAtmosphere(Enum.Parse<Atmosphere>(key))),
            Choose(Experience, static status => status.Experience.Select(static value => $"{value}"), static key => Status.UpdateExperience(Enum.Parse<Experience>(key))),
            Choose(AutoApproval, static status => status.AllowAutoApproval.Select(static value => $"{value}"), static key => Status.UpdateAutoApproval(bool.Parse(key))))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// Keeps a text field and one value of the status in step; limit is passed on to the field's
    /// edit event, and send runs when an edit is done.
    /// </summary>
    private static CompositeDisposable Edit(InputField field, int limit, Func<GuildStatus, IObservable<string>> value, Func<string, IObservable<Unit>> send)
    {
        // Shared by the two subscriptions below: the first stores what the status says, the second
        // puts it back when sending fails. It doesn't take the player's text, so a rejected edit
        // can't become the value to return to.
        var held = "";
        return new(Guild.Follow(value).Subscribe(text => field.Text = held = text ?? ""), field.OnEditedAsObservable(limit).SubscribeToSend(send, () => field.Text = held));
    }

    /// <summary>
    /// The counterpart of Edit for popups. Setting SelectedKey from code also raises its change
    /// event, so values that came from the status must be told apart from the player's choices.
    /// </summary>
    private static CompositeDisposable Choose(SelectListPopupPresenter field, Func<GuildStatus, IObservable<string>> value, Func<string, IObservable<Unit>> send)
    {
        var held = "";
        // The assignment runs from right to left, so held is already new when SelectedKey fires.
        // If the status says True, held and the key are both True and nothing is sent. If the
        // player picks False, it differs and is sent; should that fail, the key returns to True,
        // equals held and is again not sent. The same test keeps the key of a guild without a
        // title away from int.Parse.
        return new(
            Guild.Follow(value).Subscribe(key => field.SelectedKey.Value = held = key),
            field.SelectedKey.OfType<string>().Where(key => key != held).SubscribeToSend(send, () => field.SelectedKey.Value = held));
    }

    /// <summary>
    /// Follows the member list, so a player promoted or dismissed while the screen is open gains or
    /// loses the fields at once.
    /// </summary>
    private void RoleChange(bool isManager)
    {
        GuildName.Interactable = Message.Interactable = isManager;
        Array.ForEach(EditMarks, mark => mark.ShowInPlace(isManager));
        Array.ForEach([Title, Atmosphere, Experience, AutoApproval], choice => choice.Interactable.Value = isManager);
    }
}
