using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Data.GuildBattle;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>What a guild has set, to read only. It follows whichever guild its argument names.</summary>
public sealed class GuildFactsPresenter : SolvanePresenterBase<IObservable<GuildModelBase>>
{
    [Stored]
    public TextElement MemberNum { get; set; } = null!;

    [Stored]
    public TextElement BattleTimeFirst { get; set; } = null!;

    [Stored]
    public TextElement BattleTimeSecond { get; set; } = null!;

    [Stored]
    public UIElement BattleTime2ndPanel { get; set; } = null!;

    [Stored]
    public TextElement Atmosphere { get; set; } = null!;

    [Stored]
    public TextElement Experience { get; set; } = null!;

    [Stored]
    public TextElement AutoJoin { get; set; } = null!;

    public override void Initialize(IObservable<GuildModelBase> models, SceneSharedParameters sceneShared)
    {
        BattleTime2ndPanel.Show(!GuildBattleParameterMasterCache.DisabledSecondEntry);
        Keep(MemberNum, static status => status.MemberNum.Select(count => GuildTexts.OfMembers(count, status.MaxMemberNum)));
        Keep(BattleTimeFirst, static status => status.BattleEntry1.Select(static entry => GuildTexts.OfEntry(entry)));
        Keep(BattleTimeSecond, static status => status.BattleEntry2.Select(static entry => GuildTexts.OfEntry(entry)));
        Keep(Atmosphere, static status => status.Atmosphere.Select(static value => value.ToTermText()));
        Keep(Experience, static status => status.Experience.Select(static value => value.ToTermText()));
        Keep(AutoJoin, static status => status.AllowAutoApproval.Select(TermExtensions.ToOnOff));

        void Keep(TextElement text, Func<GuildStatus, IObservable<string>> fact) => models.Follow(fact).SubscribeToText(text).AddTo(LifetimeDisposables);
    }
}
