/*
 * Draws a union's card: rank icon, counts, and one line for each place that the card has.
 * Initialize fills it and subscribes to the buttons; ChangeButton flips isPanelDefault, which
 * redraws the lines from the same guilds. The owning scene binds ActionButton and NagativeButton
 * itself and calls SetButton to swap them after a request.
 */
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildUnion.Scenes;
using Solvane.Quorin.Areas.GuildUnion.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Quorin.Areas.GuildUnion.Presenters;

/// <summary>
/// SetButton turns this into visibility: Join shows ActionButton, Cancel shows NagativeButton and
/// ListOnly hides both.
/// </summary>
public enum ButtonSettingUnion
{
    Join,
    Cancel,
    ListOnly,
}

public sealed record GuildUnionListItemPresenterArgs(GuildUnionResponse Model, ButtonSettingUnion Button);

/// <summary>The card of a union with a line for each of its places. Its owner says what the action buttons do.</summary>
public sealed class GuildUnionListItemPresenter : SolvanePresenterBase<GuildUnionListItemPresenterArgs>
{
    /// <summary>
    /// True shows members and time, false atmosphere and experience. A ReactiveProperty emits its
    /// value on subscription, so Initialize needs no separate first call of ShowGuilds.
    /// </summary>
    private readonly ReactiveProperty<bool> isPanelDefault = new(true);

    [Stored]
    public ImageElement UnionRankIcon { get; set; } = null!;

    [Stored]
    public TextElement UnionNum { get; set; } = null!;

    [Stored]
    public TextElement MemberTotal { get; set; } = null!;

    [Stored]
    public GuildRankIconSpriteSelector RankIcons { get; set; } = null!;

    /// <summary>
    /// RankImages, NameTexts and StatusTexts share one index for each place, so the other two must
    /// be at least as long as NameTexts.
    /// </summary>
    [Stored]
    public ImageElement[] RankImages { get; set; } = [];

    [Stored]
    public TextElement[] NameTexts { get; set; } = [];

    /// <summary>A guild's members and time, or its atmosphere and experience.</summary>
    [Stored]
    public TextElement[] StatusTexts { get; set; } = [];

    [Stored]
    public Button ChangeButton { get; set; } = null!;

    [Stored]
    public Button UnionListButton { get; set; } = null!;

    [Stored]
    public Button ActionButton { get; set; } = null!;

    [Stored]
    public Button NagativeButton { get; set; } = null!;

    public ButtonSettingUnion Setting { get; private set; }

    public override void Initialize(GuildUnionListItemPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        var union = argument.Model;
        (UnionNum.Text, MemberTotal.Text) = (GuildTexts.OfMembers(union.Guilds.Length, union.MaxGuildNum), $"{union.Guilds.Sum(static guild => guild.MemberNum)}");
        SetButton(argument.Button);
        new CompositeDisposable(
            UnionRankIcon.ShowWhenLoaded(GuildUnionModel.GetEmbremSprite(union.UnionRank)),
            isPanelDefault.Subscribe(isDefault => ShowGuilds(union.Guilds, isDefault)),
            ChangeButton.SubscribeTap(sceneShared.CanUserInput, () => isPanelDefault.Value ^= true),
            UnionListButton.SubscribeClick(sceneShared.CanUserInput, () => new SolvaneClient().GuildUnion.GetUnionAsync(union.Id)
                .SelectMany(static reply => NavigationService.Current.NavigateAsync(new MyGuildUnionTopSceneArgs { Data = reply }, SceneStackOperation.Push))))
            .AddTo(LifetimeDisposables);
    }

    public void SetButton(ButtonSettingUnion setting)
    {
        Setting = setting;
        ActionButton.Show(setting == ButtonSettingUnion.Join);
        NagativeButton.Show(setting == ButtonSettingUnion.Cancel);
        // The right is read at this call and not followed afterwards; a later change shows after
        // the next SetButton.
        Array.ForEach([ActionButton, NagativeButton], static button => button.SetInteractableWithSwitchPattern(GuildModel.IsManager));
    }

    private void ShowGuilds(GuildResponse[] guilds, bool isDefault)
    {
        // Runs over the places, not the guilds: two guilds on a card with three places leave the
        // third marked as empty, and guilds beyond the last place aren't drawn.
        for (var place = 0; place < NameTexts.Length; place++)
        {
            var guild = guilds.ElementAtOrDefault(place);
            RankImages[place].ShowInPlace(guild is not null);
            // An empty place still needs a rank for the lookup; its image is hidden, so D isn't
            // seen.
            RankImages[place].Sprite = RankIcons.GetIconByRank(guild?.GuildRank ?? GuildRank.D);
            NameTexts[place].Text = guild?.Name ?? Term.GuildUnion.EmptyName.GetTerm();
            StatusTexts[place].Text = guild is null ? Term.GuildUnion.Empty.GetTerm()
                : isDefault ? GuildTexts.OfNumbers(guild)
                : $"{guild.Atmosphere.ToTermText()} / {guild.Experience.ToTermText()}";
        }
    }
}
