using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>A hub screen of the guild battle, before its arena.</summary>
public abstract class GuildBattleSceneBase : CampSceneBase
{
    public override IObservable<Unit> PrepareAsync() => base.PrepareAsync()
        .SelectMany(_ => BackgroundSetter.LoadAsync(this, "textures_background_guildbattle/bg_guild_war"));
}
