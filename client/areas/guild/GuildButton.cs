/*
 * Leads from the footer to the battle while IsGuildBattleOpen is set, and otherwise to the guild's
 * screen. FooterGuildButtonPresenter keeps that flag current, and Navigation reads it at each
 * call.
 */
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scenes;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

public sealed class GuildButton : FooterButton
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Guild;

    /// <summary>Whether the player's guild can fight now. The button then leads to the battle.</summary>
    public bool IsGuildBattleOpen { get; set; }

    /// <summary>
    /// Outside a battle the reply decides between the guild's screen and the one for players
    /// without a guild. It is handed on, so NavigateOwnGuild needn't ask again.
    /// </summary>
    public override IObservable<Unit> Navigation() => IsGuildBattleOpen
        ? GoLit(static () => Service.NavigateAsync(new GuildBattleTopSceneArgs(), SceneStackOperation.Push))
        : new SolvaneClient().Guild.GetGuildAsync(null).UnlessLeft()
            .SelectMany(own => GuildModelBase.NavigateOwnGuild(own, FirstView.Top, withUnload: true, resourceCleaner: UnloadResourcesAsync));

    protected override bool GetLockedState() => !ApplicationContext.Current.Tutorial!.OpenFunctionStatus.HasFlag(TutorialOpenFunctionStatus.Guild);
}
