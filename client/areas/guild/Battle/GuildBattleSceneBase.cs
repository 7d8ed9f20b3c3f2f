using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>A hub screen of the guild battle, before its arena.</summary>
public abstract class GuildBattleSceneBase : CampSceneBase
{
    /// <summary>Puts a scene before the arena.</summary>
    internal static IObservable<Unit> ShowArena(SolvaneSceneBase scene) => BackgroundSetter.LoadAsync(scene, "textures_background_guildbattle/bg_guild_war");

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => ShowArena(this);
}
