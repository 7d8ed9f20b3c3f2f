using System.Globalization;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaButton;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scripts.GachaTop;

/// <summary>The gachas that are open, and the list that the chosen tab shows of them.</summary>
public sealed class GachaTop : DisposableLogicBase
{
    private const int FramesBeforeLottery = 10;
    private const string TresureBoxChars = "ABCDE";

    private GachaTopResponse? catalogue;

    public GachaTop(GachaTopSceneArgs args)
    {
        GachaTopSceneArgs = args;
        CurrentTab.Where(_ => catalogue is not null).Subscribe(SelectTab).AddTo(LifetimeDisposables);
        Disposable.Create(ClearList).AddTo(LifetimeDisposables);
    }

    public ReactiveCollection<IGachaListTemplate> GachaList { get; } = [];

    public ReactiveProperty<GachaPlace> CurrentTab { get; } = new(GachaPlace.None);

    /// <summary>Whether the player sees the list.</summary>
    public ReactiveProperty<bool> Enabled { get; } = new(false);

    public GachaTopSceneArgs GachaTopSceneArgs { get; set; }

    public GachaDrawSelectResponse[] GachaDrawSelectResponses => catalogue?.CurrentOpenGacha ?? [];

    public GachaUnreadLotteryOmakeResponse? UnreadLotteryOmake => catalogue?.UnreadLotteryOmake;

    private static bool IsTutorial => ApplicationContext.Current.Tutorial is { IsGachaTutorial: true };

    /// <summary>Lets the player choose a box of a lottery that they have left unopened, if there is one.</summary>
    public static IObservable<Unit> LotteryOmakePopup(GachaUnreadLotteryOmakeResponse? unreadLotteryOmake)
    {
        if (unreadLotteryOmake is not { LotteryOmakeInfos.Length: > 0 } lottery)
        {
            return Observable.ReturnUnit();
        }

        var title = Term.Gacha.LotteryGachaPopupTitle.GetTerm();
        var question = new SelectListPopupSceneArgs
        {
            Title = title,
            Body = Term.Gacha.LotteryGachaPopupBody.GetTerm(),
            Icon = Resources.Load<Sprite>("Icons/Chest"),
            HorizontalNum = 3,
            DenyCancel = true,
            IsButtonActiveColor = true,
            ItemList =
            [
                .. from number in Enumerable.Range(1, Math.Min(lottery.LotteryOmakeInfos.Length, TresureBoxChars.Length)).Except(lottery.FilterSelectNunbers ?? [])
                   select ($"{number}", $"寶箱{TresureBoxChars[number - 1]}"),
            ],
        };
        return Observable.TimerFrames(FramesBeforeLottery)
            .SelectMany(_ => NavigationService.Current.PopupAsync<string>(question))
            .SelectMany(static key => new SolvaneClient().Gacha.DrawLotteryOmakeAsync(int.Parse(key, CultureInfo.InvariantCulture)))
            .SelectMany(reply => NavigationService.Current.ShowMessagePopUpAsync(
                title, Term.Gacha.LotteryGachaPopupLottedBody.GetTermFormat(SolvaneObjectBase.Create(reply.Result.Item).NameWithNumText)))
            .ToUnit();
    }

    /// <summary>Fetches what is open and builds the list anew.</summary>
    public IObservable<Unit> LoadAsync(GachaPlace defaultSelectTab)
    {
        var gacha = new SolvaneClient().Gacha;
        return (IsTutorial ? gacha.GetTutorialGachaAsync() : gacha.GetCurrentOpenGachaAsync()).Do(reply =>
        {
            catalogue = reply;
            var tab = GetCurrentGachaPlace(defaultSelectTab);
            if (tab == CurrentTab.Value)
            {
                SelectTab(tab);
            }

            CurrentTab.Value = tab;
        }).ToUnit();
    }

    public void SelectRole(GachaPlace gachaPlace) => CurrentTab.Value = gachaPlace;

    /// <summary>Offers the gacha that the arguments name, once, if it can still be drawn.</summary>
    /// <remarks>It may have no button any more: who has used the last ticket hears where there are more.</remarks>
    public IObservable<Unit> ReturnTopGachaPopup()
    {
        var id = GachaTopSceneArgs.GachaId;
        GachaTopSceneArgs.GachaId = null;
        var selection = Array.Find(GachaDrawSelectResponses, selection => selection.GachaResponses.Any(gacha => gacha.GachaId == id));
        if (selection?.GachaResponses.First(gacha => gacha.GachaId == id) is not { RemainDrawableCount: not 0 } gacha || !selection.GachaResponses.Any(GachaButtons.IsAvailable))
        {
            return Observable.ReturnUnit();
        }

        // A link may have led to one that stands on another tab.
        var place = selection.GachaPlaces.HasFlag(CurrentTab.Value.ToGachaPlaces()) ? CurrentTab.Value : GachaPlace.None;
        return new GachaPanel(selection, place, catalogue!.NoticesOf(selection)).DrawGacha(gacha);
    }

    private static GachaPlace GetCurrentGachaPlace(GachaPlace gachaPlace) => gachaPlace != GachaPlace.None
        ? gachaPlace
        : ApplicationContext.Current.User.UserStatusInfo.CurrentRoleType switch
        {
            RoleType.Fighter => GachaPlace.FighterTab,
            RoleType.Sorcerer => GachaPlace.SorcererTab,
            RoleType.Hunter => GachaPlace.HunterTab,
            RoleType.Healer => GachaPlace.HealerTab,
            var role => throw new ArgumentOutOfRangeException(nameof(gachaPlace), role, "No tab belongs to this role."),
        };

    private void SelectTab(GachaPlace tab)
    {
        ClearList();
        GachaTopSceneArgs.SelectedTab = tab;

        var selections = Array.FindAll(GachaDrawSelectResponses, selection => selection.GachaPlaces.HasFlag(tab.ToGachaPlaces()));
        foreach (var selection in selections.Where(static selection => selection.GachaResponses.Any(GachaButtons.IsAvailable)).OrderBy(static selection => selection.Order))
        {
            GachaList.Add(new GachaPanel(selection, tab, catalogue!.NoticesOf(selection)));
        }

        if (IsTutorial)
        {
            return;
        }

        if (selections.Any(static selection => selection.PickupCharacters.Any(static pickup => !pickup.ShowDetailOnly)))
        {
            GachaList.Add(new PickupCharacterList(selections, Enabled));
        }

        GachaList.Add(new RareCharacterPromptReport(tab, Enabled));
        GachaList.Add(new GachaTopNotices(catalogue!.GachaTopNotices.GetValueOrDefault(tab) ?? []));
    }

    private void ClearList()
    {
        foreach (var entry in GachaList.Reverse())
        {
            entry.Dispose();
        }

        GachaList.Clear();
    }
}
