using System.Reactive.Linq;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Scene;

namespace Gallery.Shows;

/// <summary>Characters whom the player has just got.</summary>
internal static class Characters
{
    private static readonly SolvaneObjectResponse[] Money = [new() { ObjectCategory = ObjectCategory.Gil, Num = 1000 }, new() { ObjectCategory = ObjectCategory.Gil, Num = 500 }];
    private static readonly SolvaneObjectResponse[] Oil = [new() { ObjectCategory = ObjectCategory.CharacterGrowMaterial, ObjectId = 2, Num = 3 }];

    [Show("Characters/Known", 1.5f, 1.7f, 2, 3, 4.4f, 5)]
    private static void Known() => Show([Get(1010, isFirst: false, 2)], 4.5f);

    [Show("Characters/New", 1.6f, 3, 4.6f, 5.6f, 6.4f, 8)]
    private static void New() => Show([Get(1060, isFirst: true, 1), Get(1080, isFirst: true, 1)], 3.8f);

    [Show("Characters/Perfect", 3.2f, 5, 7)]
    private static void Perfect() => Show([Get(1070, isFirst: false, 10, Money, Oil)], 3.5f, 5.6f);

    private static void Show(GotCharacterResponse[] got, params float[] taps)
    {
        GameData.StartPlayer();
        var stage = Walk.Start();
        var reply = new GiftOpenResultResponse { CharacterGetResults = got, OpenedObjects = [.. got.Select(static entry => entry.CharacterGetResult.SolvaneObject)] };
        Observable.Timer(1.1).Subscribe(_ => NavigationService.Current.NavigateWithWaitResultAsync<object?>(new CharacterGetResultSceneArgs(got, GettingCharactersPresenter.FindWorthLook(reply)), keepCurrentScene: true).Subscribe()).AddTo(stage);
        foreach (var seconds in taps)
        {
            Observable.Timer(seconds).Subscribe(static _ => Input.Tap(new(320, 449))).AddTo(stage);
        }
    }

    private static GotCharacterResponse Get(int id, bool isFirst, int skill, SolvaneObjectResponse[]? forLevel = null, SolvaneObjectResponse[]? forSkill = null) => new()
    {
        CharacterGetResult = new CharacterGetResultResponse
        {
            SolvaneObject = new() { ObjectCategory = ObjectCategory.Character, ObjectId = id, Num = 1 },
            IsFirstGet = isFirst,
            IsSkillLevelMax = skill == 10,
            BeforeLevel = forLevel is null ? 1 : 20,
            AfterLevel = forLevel is null ? 4 : 20,
            AfterExp = forLevel is null ? 400 : 1000000,
            BeforeRawSkillLevel = (skill - 1) * 10000,
            AfterRawSkillLevel = skill * 10000,
        },
        LevelExcessRewards = forLevel ?? [],
        SkillLevelExcessRewards = forSkill ?? [],
    };
}
