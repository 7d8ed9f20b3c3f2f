using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.GuildBattle.Presenters;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>The last chance to change role and deck before a battle.</summary>
public sealed class GuildBattleReadyDeckSelectScene : ReadySceneBase
{
    [Stored]
    public GuildBattleDeckSelectPresenter Decks { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        Decks.Initialize(Unit.Default, SceneShared);
    }

    protected override void Fill(Arrival arrival) => Decks.ShowDecks();
}
