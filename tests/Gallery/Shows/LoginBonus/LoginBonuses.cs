using System.Reactive;
using System.Reactive.Linq;
using Client.Tests.Data;
using Solvane.Quorin.Areas.Home.Scenes;
using Solvane.Quorin.Areas.Home.Scripts;
using Solvane.Quorin.Areas.LoginBonus.Scenes;
using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Extensions;
using Solvane.Quorin.Features.WebPages;
using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Solvane.Share.Responses.LoginBonus;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Scene;

namespace Gallery.Shows.LoginBonus;

/// <summary>The screens of the login bonuses, as on a day that brings them.</summary>
internal static class LoginBonuses
{
    [Show("LoginBonus/Daily", 1.7f, 2, 2.3f, 2.6f, 3, 4, 7, 8)]
    private static void Daily() => Open(new() { DailyLoginBonus = new()
    {
        UnlockedBonusOrder = 4,
        CurrentPageItems = Week(),
        NextPageItems = Week(),
        CurrentNumberOfLaps = 1,
        NextNumberOfLaps = 1,
    } });

    [Show("LoginBonus/Special", 1.9f, 2.3f, 7.6f)]
    private static void Special() => Open(new() { SpecialLoginBonuses = [new() { Discription = "中秋賞燈獎勵", UnlockedBonusOrder = 1, CurrentPageItems = Week()[..3] }, new() { Discription = "兔子送餅", UnlockedBonusOrder = 2, CurrentPageItems = Week()[..5] }] });

    [Show("LoginBonus/Beginner", 1.9f, 2.4f, 4.6f)]
    private static void Beginner() => Open(new() { BeginnerLoginBonus = new() { UnlockedBonusPageNo = 1, UnlockedBonusOrder = 3, AllItems = Week() } });

    [Show("LoginBonus/BeginnerEnd", 4.6f)]
    private static void BeginnerEnd() => Open(new() { BeginnerLoginBonus = new() { UnlockedBonusPageNo = 1, UnlockedBonusOrder = 7, AllItems = Week() } });

    [Show("LoginBonus/Comeback", 1.9f, 2.4f, 4.6f)]
    private static void Comeback() => Open(new() { ComebackLoginBonus = new() { UnlockedBonusPageNo = 2, UnlockedBonusOrder = 1, AllItems = [.. Enumerable.Range(1, 4).SelectMany(page => Week(3, page))] } });

    [Show("LoginBonus/Continuous", 2.4f, 4.6f)]
    private static void Continuous() => Open(new() { ContinuousLoginBonus = new(5, 5, new(ObjectCategory.Jewel, 0, 20), isUnlocked: true) });

    [Show("LoginBonus/ContinuousGoingOn", 4.6f)]
    private static void ContinuousGoingOn() => Open(new() { ContinuousLoginBonus = new(1003, 2, new(ObjectCategory.Gil, 0, 12000), isUnlocked: false) });

    /// <summary>The days, the reward, and after a tap the next one.</summary>
    [Show("LoginBonus/Total", 2.1f, 2.6f, 3.1f, 4.4f, 5.2f)]
    private static void Total()
    {
        Open(new() { TotalLoginBonus = new()
        {
            Rewards = new()
            {
                CurrentLoginDays = 30,
                CurrentItem = new() { ObjectCategory = ObjectCategory.Jewel, Num = 100 },
                NextLoginDays = 100,
                NextItem = new() { ObjectCategory = ObjectCategory.CharacterGrowMaterial, ObjectId = 2, Num = 30 },
            },
        } });
        Stage.After(4.5f, static () => SceneManager.FindAll<TotalLoginBonusScene>()[0].OkButton.OnClick.Invoke());
    }

    [Show("LoginBonus/LimitedTime", 2.4f, 4.6f)]
    private static void LimitedTime() => Open(new() { LimitedTimeLoginBonuses =
    [
        new(LimitedTimeLoginBonusKind.Morning, Week()[..5], 1, false),
        new(LimitedTimeLoginBonusKind.Daytime, Week()[..5], 4, true),
        new(LimitedTimeLoginBonusKind.Night, Week()[..5], -1, false),
    ] });

    /// <summary>All that can wait, one after the other.</summary>
    [Show("LoginBonus/Letters", 3, 4.5f, 6)]
    private static void Letters()
    {
        var server = GameData.StartPlayer();
        GameData.StartServer();
        server.Answer("SetBonusAlreadyRead", Unit.Default);
        var letters = GameTables.Load(Path.Combine(Resources.ContentRoot, "master")).Server.Letter;
        ApplicationContext.Current.HomeLoginBonusCollection.ReplaceAll(Array.ConvertAll(letters, static letter => new HomeLoginBonus(new() { Master = letter })));
        Observable.Timer(1.2).SelectMany(static _ => NavigationService.Current.NavigateAsync(new HomeLoginBonusSceneArgs())).Subscribe().AddTo(Walk.Start());
        Stage.After(3.2f, Close);
        Stage.After(4.7f, Close);

        static void Close() => SceneManager.FindAll<WebViewPresenter>().First().GetComponentInChildren<Button>()!.OnClick.Invoke();
    }

    private static void Open(LoginBonusResponse response)
    {
        GameData.StartPlayer();
        Observable.Timer(1.2).SelectMany(_ => LoginBonusSequence.ShowAsync(response)).Subscribe().AddTo(Walk.Start());
    }

    private static LoginBonusMasterResponse[] Week(int bonus = 2, int page = 1)
    {
        (ObjectCategory, int, int)[] rewards =
        [
            (ObjectCategory.Gil, 0, 500), (ObjectCategory.CharacterGrowMaterial, 1, 3), (ObjectCategory.Jewel, 0, 10), (ObjectCategory.Gil, 0, 1000),
            (ObjectCategory.CharacterGrowMaterial, 2, 2), (ObjectCategory.Gil, 0, 1500), (ObjectCategory.Jewel, 0, 30),
        ];
        return [.. rewards.Select((reward, place) => new LoginBonusMasterResponse
        {
            BonusId = bonus,
            PageNo = page,
            Order = place + 1,
            Category = reward.Item1,
            ObjectId = reward.Item2,
            Num = reward.Item3,
        })];
    }
}
