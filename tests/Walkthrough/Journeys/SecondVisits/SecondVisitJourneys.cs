using System.Reactive.Linq;
using System.Text.RegularExpressions;
using Solvane.Quorin.Areas.Book.Scenes;
using Solvane.Quorin.Areas.Job.Scenes;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.SolvaneObject;
using Talmet.Quorin.Scene;

namespace Walkthrough;

/// <summary>
/// Scenes stay loaded after they are left. Who opens one for something else sees what a newcomer sees who opens it for that at once.
/// A popup that was only looked at changes nothing below it.
/// </summary>
internal sealed partial class SecondVisitJourneys : Journeys
{
    /// <summary>News, shops and what is on sale are fetched anew whenever they come into view.</summary>
    private static readonly string[] askedAtEachLook =
    [
        "GetNewsPage", "GetTargetUserNews", "GetShopWithUpdateLog", "GetShopStatuses", "GetOpenLimitedShop", "GetPaymentPack", "GetBazaarMyData", "GetTicketsCount",
    ];

    private readonly List<string> disturbances = [];

    [Journey(IsAlone = true)]
    public void Companions_show_what_they_are_opened_for()
    {
        TakeBookRewards();
        Compare(companions);
    }

    [Journey(IsAlone = true)]
    public void Jobs_and_parties_show_what_they_are_opened_for() => Compare(parties);

    [Journey]
    public void The_skills_of_a_job_show_what_they_are_opened_for()
    {
        Open(new JobBoardSceneArgs { TargetJobId = Job(0).JobId });
        Reach("JobBoard");
        Compare(skills);
    }

    [Journey(IsAlone = true)]
    public void Accessories_show_what_they_are_opened_for() => Compare(accessories);

    [Journey]
    public void The_workshop_shows_what_it_is_opened_for() => Compare(workshop);

    [Journey]
    public void Shops_and_the_market_show_what_they_are_opened_for() => Compare(shops);

    [Journey(IsAlone = true)]
    public void The_town_shows_what_it_is_opened_for() => Compare(town);

    [Journey(IsAlone = true)]
    public void News_and_messages_show_what_they_are_opened_for() => Compare(news);

    [Journey(IsAlone = true)]
    public void Friends_and_talks_show_what_they_are_opened_for() => Compare(friends);

    [Journey(IsAlone = true)]
    public void Duels_show_what_they_are_opened_for() => Compare(duels);

    [Journey(IsAlone = true)]
    public void Guilds_show_what_they_are_opened_for()
    {
        JoinGuild(1);
        Compare(guilds);
    }

    [Journey]
    public void The_kitchen_shows_what_it_is_opened_for()
    {
        JoinGuild(1);
        Compare(kitchen);
    }

    [Journey(IsAlone = true)]
    public void Quests_show_what_they_are_opened_for() => Compare(quests);

    /// <summary>What changes from moment to moment: times and counts down.</summary>
    [GeneratedRegex(@"\d+:\d+(:\d+)?|\d+ ?(秒|分)")]
    private static partial Regex Moment();

    /// <summary>Those that wait would lie above the pages of the book.</summary>
    private static void TakeBookRewards()
    {
        Open(new CharacterBookSceneArgs());
        Reach("CharacterBook");
        Tap("receiveAll");
        Agree();
        Reach("BookRewardReceiveMultiple");
        Wait(4);
        Tap("done");
        Reach("CharacterBook");
        Escape();
        Reach("HomeMain");
    }

    /// <summary>What moves by itself may have another colour at each look.</summary>
    private static string? Describe(Graphic graphic) => graphic switch
    {
        Text { text: "" or "NEW" } => null,
        Text text => Moment().Replace(Proofreader.WordsOf(text), "…"),
        Image { Sprite: { } sprite } => graphic.Color == Color.White || graphic.GetComponentInParent<ClipPlayer>() is not null ? sprite.Name : $"{sprite.Name} in {graphic.Color}",
        _ => null,
    };

    /// <summary>Visits each scene for one thing, for another and for the first again.</summary>
    private void Compare(Openings scenes)
    {
        var differences = new List<string>();
        foreach (var scene in scenes)
        {
            var (first, second) = (scene(0), scene(1));
            var name = second.GetType().Name;
            var fresh = VisitAnew(second);
            if (Visit(first).SetEquals(fresh))
            {
                differences.Add($"{name} looks the same for both.");
            }

            var again = Visit(second);
            if (!again.SetEquals(fresh))
            {
                // The visits themselves may have changed something.
                fresh = VisitAnew(second);
            }

            if (!again.SetEquals(fresh))
            {
                differences.Add($"{name} still shows {string.Join(", ", again.Except(fresh).Take(6))} and lacks {string.Join(", ", fresh.Except(again).Take(6))}.");
            }
        }

        differences.AddRange(disturbances);
        Assert.True(differences.Count == 0, string.Join('\n', differences));
    }

    /// <summary>Those that scroll up and down.</summary>
    private static ScrollRect[] Lists() => [.. Eyes.Scene!.GetComponentsInChildren<ScrollRect>().Where(static list => list.Vertical)];

    private static HashSet<string> LookAt(string scene) =>
    [
        .. Places.ShownGraphics()
            .Where(graphic => graphic.SceneObject.Scene?.Name is { } name && (Eyes.Scene is IPopup ? name == scene : name != "HeaderFooterMenu"))
            .Select(Describe)
            .OfType<string>()
            .CountBy(static look => look)
            .Select(static look => look.Value == 1 ? look.Key : $"{look.Value} × {look.Key}"),
        .. Lists().Select(static list => $"{Places.NameOf(list.SceneObject)} at {list.VerticalNormalizedPosition:0.0}"),
    ];

    private HashSet<string> VisitAnew(SceneArgsBase scene)
    {
        Await(NavigationService.Current.UnloadAsync([scene.SceneName]));
        return Visit(scene);
    }

    /// <summary>Opens a scene, reads its texts and pictures, scrolls on and returns.</summary>
    private HashSet<string> Visit(SceneArgsBase scene)
    {
        var place = Eyes.Scene!.SceneName;
        Open(scene);
        See(scene.SceneName);
        Wait(1);
        var seen = LookAt(scene.SceneName);
        foreach (var list in Lists())
        {
            list.VerticalNormalizedPosition = 0.5f;
        }

        if (Eyes.Scene is OkCancelPopUpScene)
        {
            Escape();
        }
        else
        {
            LookUpSomething(scene.SceneName);
            NavigationService.Current.NavigateBackAsync().Subscribe();
        }

        Reach(place);
        return seen;
    }

    /// <summary>Opens a popup that explains a thing, and closes it again. Nobody can do so while a show is on.</summary>
    private void LookUpSomething(string scene)
    {
        Wait(0.5f);
        var (before, earlier) = (LookAt(scene), Traffic.Calls.Count);
        Wait(0.5f);
        if (!LookAt(scene).SetEquals(before))
        {
            return;
        }

        Open(new SolvaneObjectSimpleDetailPopupSceneArgs(SolvaneObjectBase.Create(new() { ObjectCategory = ObjectCategory.Gil, ObjectId = 1, Name = "金幣", Num = 1 })));
        Reach("SolvaneObjectSimpleDetailPopup");
        Escape();
        Reach(scene);

        // Pictures that take turns come again.
        HashSet<string> after = [];
        Engine.Player.Play(() => (after = LookAt(scene)).SetEquals(before), 12);
        string[] lost = [.. before.Except(after)];

        string[] calls = [.. Traffic.Calls.Skip(earlier).Except(askedAtEachLook)];
        if (lost.Length + calls.Length > 0)
        {
            disturbances.Add($"A popup above {scene} takes away {string.Join(", ", lost)} and asks for {string.Join(", ", calls)}.");
        }
    }
}
