using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class UserProfileGuildInfoPopupSceneArgs(long guildId) : PopupSceneArgsBase(SceneNames.UserProfileGuildInfoPopup)
{
    public long GuildId => guildId;
}

/// <summary>The guild of another player, which those without one may ask to join.</summary>
public sealed class UserProfileGuildInfoPopupScene : ShowingPopupSceneBase<UserProfileGuildInfoPopupSceneArgs>
{
    private GuildResponse model = null!;

    [Stored]
    public TextElement HeaderText { get; set; } = null!;

    [Stored]
    public TextElement BattleTime1Text { get; set; } = null!;

    [Stored]
    public TextElement BattleTime2Text { get; set; } = null!;

    [Stored]
    public TextElement AtomosphereText { get; set; } = null!;

    [Stored]
    public TextElement ExperienceText { get; set; } = null!;

    [Stored]
    public TextElement MemberNumText { get; set; } = null!;

    [Stored]
    public TextElement AutoJoinText { get; set; } = null!;

    [Stored]
    public Button JoinRequestButton { get; set; } = null!;

    protected override void InitializeViews() => BindClick(JoinRequestButton, () => OtherGuildModel.JoinRequest(model.Name, model.GuildId, null, null).Do(_ => OnReturn()));

    protected override void Fill(UserProfileGuildInfoPopupSceneArgs args)
    {
        (HeaderText.Text, BattleTime1Text.Text, BattleTime2Text.Text) = (model.Name, GuildTexts.OfEntry(model.BattleEntry1), GuildTexts.OfEntry(model.BattleEntry2));
        (AtomosphereText.Text, ExperienceText.Text) = (model.Atmosphere.ToTermText(), model.Experience.ToTermText());
        MemberNumText.Text = $"{model.MemberNum}/{model.MaxMemberNum}";
        AutoJoinText.Text = model.AllowAutoApproval.ToOnOff();
        OnReturn();
    }

    protected override void OnReturn() => JoinRequestButton.Interactable = GuildModel.Instance().GuildStatus.Value is null;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        arrival != Arrival.Anew ? Observable.ReturnUnit() : new SolvaneClient().Guild.GetGuildAsync(Args.GuildId).Do(reply => model = reply).ToUnit();
}
