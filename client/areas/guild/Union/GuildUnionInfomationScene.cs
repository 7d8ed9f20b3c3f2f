/*
 * Links a member guild's buttons to the searches, the join requests and leaving the union. Leaving
 * is for managers: others get a message from GuildUnionModel.AsManager, and the button's look
 * follows the same right. Going back fetches the union anew to choose the page.
 */
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.GuildUnion.Scripts;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.GuildUnion.Scenes;

/// <summary>What a guild can do as a member of a union.</summary>
public sealed class GuildUnionInfomationScene : GuildPageSceneBase
{
    [Stored]
    public Button SearchGuildButton { get; set; } = null!;

    [Stored]
    public Button ConfirmUnionButton { get; set; } = null!;

    [Stored]
    public Button SearchUnionButton { get; set; } = null!;

    [Stored]
    public Button DeclineUnionButton { get; set; } = null!;

    public override bool UseDefaultTransitionAnimation => true;

    protected override int ArticleId => 710040;

    protected override void InitializeCore()
    {
        // With isIndividual false the results of both searches can be browsed, but their cards
        // offer no request buttons.
        Link(SearchGuildButton, static () => new GuildUnionSearchNotGuildsSceneArgs(isIndividual: false));
        Link(ConfirmUnionButton, static () => new GuildUnionRequestJoinListSceneArgs());
        Link(SearchUnionButton, static () => new GuildUnionSearchSceneArgs(isIndividual: false));

        // Guilds may have come or gone since the union's page was shown.
        BindClick(DeclineUnionButton, static () => GuildUnionModel.AsManager(static () =>
            new SolvaneClient().GuildUnion.GetUnionAsync().SelectMany(static union => GuildUnionModel.Leave(withDrop: union?.Guilds.Length == 2))));
        // Users serves as the trigger; IsManager is read again at each change, so a promotion
        // changes the button's look while the page is open.
        OwnGuild.Follow(static status => status.Users.Select(_ => status.IsManager))
            .Subscribe(isManager => DeclineUnionButton.GetComponent<ImprexApplier>()!.SwitchPattern(isManager ? ImprexPattern.Primary : ImprexPattern.Secondary))
            .AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> Back() => GuildUnionModel.NavigateGuildUnion(SceneStackOperation.Clear);
}
