/*
 * Measures the character screens with a list of exactly 300. OpenList starts a server on content
 * that CrowdedContent has enlarged, gives the player one character of each group still lacking,
 * and opens the list. Each benchmark calls it once as preparation and returns only the repeated
 * part. Draw makes a single frame, while Go changes scene and plays until the new one has settled.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Core.Scene;
using Solvane.Server;
using Solvane.Server.Tables;
using Solvane.Share.Enums;
using Walkthrough;

namespace Benchmarks;

/// <summary>The screens of a player with far more companions than there are.</summary>
internal static class Companions
{
    /// <summary>
    /// The whole list, those the game has and the copies together. CrowdedContent fills up to it
    /// and OpenList checks it.
    /// </summary>
    private const int Count = 300;

    /// <summary>
    /// Looked up again at each use, so it belongs to whichever scene is open now. It is only usable
    /// while the list scene is.
    /// </summary>
    private static CharacterListFramePresenter List => Eyes.Scene!.GetComponentInChildren<CharacterListFramePresenter>()!;

    [Benchmark("Companions: fill the list with 300 and draw it")]
    private static Action Fill()
    {
        OpenList();
        return static () =>
        {
            List.UpdateList();
            Draw();
        };
    }

    [Benchmark("Companions: sort 300, or filter them, and draw them")]
    private static Action Sort()
    {
        OpenList();
        var isFiltered = false;
        return () =>
        {
            // Flips at each run so that the setting really changes: the first run filters by
            // healers, the second sorts by total power, and so on. A single run therefore measures
            // one of the two.
            isFiltered = !isFiltered;
            List.SortSetting.Value = isFiltered ? new() { RoleFilterType = CharacterRoleTypes.Healer } : new() { CharacterSortType = CharacterSortType.TotalPower };
            Draw();
        };
    }

    [Benchmark("Companions: scroll 300 by a row and draw them")]
    private static Action Scroll()
    {
        OpenList();
        var scroll = List.CharacterListPresenter.ScrollViewer.ContentHost.ScrollRect;
        var row = 0;
        return () =>
        {
            // Counts in rows of five, so 60 steps. The remainder is taken in whole numbers and the
            // last division in floats: row 0 gives 1, the top, row 30 gives 0.5, row 59 about
            // 0.017, and row 60 is at the top again.
            scroll.VerticalNormalizedPosition = 1 - (row++ % (Count / 5) / (Count / 5f));
            Draw();
        };
    }

    /// <summary>From the request until the player can tap, there and back. The pictures of the way are part of it.</summary>
    [Benchmark("Companions: to the list of 300 and back")]
    private static Action Open()
    {
        OpenList();
        return static () =>
        {
            Go(new EquipListMenuSceneArgs());
            // Ends where the run began, so the next one starts from the same scene.
            Go(new CharacterListSceneArgs());
        };
    }

    /// <summary>What it keeps must not grow from one run to the next.</summary>
    [Benchmark("Companions: swipe through all 300")]
    private static Action Swipe()
    {
        OpenList();
        // Both arguments are read from the list before the navigation leaves its scene.
        Go(new CharacterDetailSceneArgs(List.Characters[0], List.Characters));
        var pages = Eyes.Scene!.GetComponentInChildren<CharacterDetailSwipePresenter>()!;
        return () =>
        {
            for (var i = 0; i < Count; i++)
            {
                var isThere = false;
                using var move = pages.MoveNextAsync(1).Subscribe(_ => isThere = true);
                // Plays until this move has reported back, so moves never overlap. The
                // subscription is disposed at the end of each pass.
                Engine.Player.Play(() => isThere);
            }
        };
    }

    private static void OpenList()
    {
        GameServer? server = null;
        ServerAddresses.StartServer = async () =>
        {
            server = await GameServer.StartAsync(new() { StateFolder = Path.Combine(Application.PersistentFolder, "Server"), ContentFolder = CrowdedContent() });
            await server.Ready;
            DeviceServices.GetOwnerKey = () => server.OwnerKey;
            return server.EndPoints;
        };
        Home.ComeIn();
        var everybody = server!.TakeTurnAsync(ApplicationContext.Current.Uid, player =>
        {
            var records = server.Get<CharacterRecords>();
            // GroupBy has buffered the table's rows, and the loop adds to the player rather than
            // to the table, so adding inside it is allowed. Groups the player already has are
            // passed over.
            foreach (var group in server.Get<GameTables>().Characters.Values.GroupBy(static row => row.CharacterGroupId).Where(group => records.FindOfGroup(player, group.Key) is null))
            {
                player.Characters.Add(new() { CharacterId = group.First().CharacterId, Since = default });
            }

            return records.Of(player);
        }).Result;
        // The characters were added directly on the server after the client had come in, so the
        // client's own list must be replaced by hand.
        ApplicationContext.Current.User.CharacterList.ReplaceAllByResponse(everybody);
        Go(new CharacterListSceneArgs());
        // Stops the benchmark if the content gives another number, as its figures would not be for
        // 300.
        if (List.Characters.Length != Count)
        {
            throw new InvalidOperationException($"The list shows {List.Characters.Length}.");
        }
    }

    /// <summary>The game's content with copies of its characters.</summary>
    private static string CrowdedContent()
    {
        var folder = Directory.CreateTempSubdirectory("crowd").FullName;
        foreach (var file in Directory.EnumerateFiles(Resources.ContentRoot, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(Resources.ContentRoot, file));
            // File.Copy does not create folders, so the target's folder has to exist first.
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        var stages = Path.Combine(folder, "bundles", "data_spectacle");
        var table = Path.Combine(folder, "master", "CharacterMaster.tsv");
        var text = File.ReadAllLines(table);
        // Drops the heading, comment lines and rows whose third column is not 0. What is left
        // serves as patterns for the copies.
        string[][] rows = [.. text.Skip(1).Where(static line => !line.StartsWith('#')).Select(static line => line.Split('\t')).Where(static row => row[2] == "0")];
        // Adds just as many rows as are lacking: 120 patterns would get 180 copies, numbered 1 to
        // 180. The table was read completely before, so it can be written over while these rows
        // are still being made.
        File.WriteAllLines(table, text.Concat(Enumerable.Range(1, Count - rows.Length).Select(number =>
        {
            // A new array, because the pattern may be used again: with 120 patterns, numbers 1 and
            // 121 both take row 1.
            string[] copy = [.. rows[number % rows.Length]];
            var stage = Directory.CreateDirectory(Path.Combine(stages, $"{100000 + number}")).FullName;
            // Must come before the ids are replaced, since copy[0] still names the pattern's
            // folder here.
            File.Copy(Path.Combine(stages, copy[0], "spectacle_master.xml"), Path.Combine(stage, "spectacle_master.xml"));
            (copy[0], copy[1], copy[9]) = ($"{100000 + number}", $"{10000 + number}", $"{1000 + number}");
            return string.Join('\t', copy);
        })));
        return folder;
    }

    private static void Draw()
    {
        Loop.Step(1 / 30f);
        Surface.Current!.Present();
    }

    private static void Go(Talmet.Quorin.Scene.SceneArgsBase args)
    {
        SolvaneNavigationService.Current!.NavigateAsync(args).Subscribe();
        // The name alone is not enough, as the scene may still be busy when it appears;
        // Eyes.IsCalm has to hold too.
        Engine.Player.Play(() => Eyes.Scene?.SceneName == args.SceneName && Eyes.IsCalm);
    }
}
