using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>Tells a player who is alone what guilds are good for, and suggests some, one at a time.</summary>
public sealed class GuildPromptPopupScene : SolvanePopupSceneBase
{
    private readonly ReactiveProperty<GuildPromptBannerResponse[]> banners = new([]);
    private readonly ReactiveProperty<int> guildIndex = new(0);
    private GuildResponse[] results = [];

    [Stored]
    public GuildPromptBannersPresenter Banners { get; set; } = null!;

    [Stored]
    public PanelBase CardPanel { get; set; } = null!;

    [Stored]
    public GuildListItemPresenter CardPrefab { get; set; } = null!;

    [Stored]
    public Button OtherGuildButton { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? Fetch() : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        Banners.Initialize(banners, SceneShared);
        RegisterAsDefaultCancelButton(CloseButton, static () => NavigationService.Current.NavigateBackAsync(false).ToUnit());
        OtherGuildButton.SubscribeEachTap(CanUserInput, () => guildIndex.Value = (guildIndex.Value + 1) % results.Length).AddTo(LifetimeDisposables);
        guildIndex.Subscribe(ShowGuild).AddTo(LifetimeDisposables);
    }

    /// <summary>After a start nothing has asked for the player's own guild yet, which a request may have to break up.</summary>
    private IObservable<Unit> Fetch() => Observable.WhenAll(
        GuildModel.Instance().GuildStatus.Value is null ? GuildModel.Instance().Initialize(withUnion: false) : Observable.ReturnUnit(),
        new SolvaneClient().Guild.GetGuildPromptBannerResponsesAsync().Do(reply => banners.Value = reply).ToUnit(),
        new SolvaneClient().Guild.SearchRecommendGuildsForPromptAsync().Do(reply =>
        {
            results = reply.GuildResponsies;
            guildIndex.SetValueAndForceNotify(0);
        }).ToUnit());

    private void ShowGuild(int index)
    {
        OtherGuildButton.Show(results.Length > 0);
        OtherGuildButton.SetInteractableWithSwitchPattern(results.Length > 1);
        CardPanel.Refill(CardPrefab, results.Skip(index).Take(1), (card, guild) =>
        {
            card.Initialize(new() { Model = guild, ActionTitle = Term.Guild.Petition }, SceneShared);
            card.ActionButton.SubscribeClick(CanUserInput, () => OtherGuildModel.JoinRequestPrompt(
                guild.Name, guild.GuildId, null, null, GuildModel.Instance().GuildStatus.Value is { MemberNum.Value: 1 })).AddTo(card);
        });
    }
}
