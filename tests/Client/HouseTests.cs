/*
 * Enforces two rules by examining the client instead of running it. One test goes through the
 * static fields of the assembly, helped by the source text, for what would pass from one player to
 * the next; the other searches the source of core and ui for types declared in areas and battle.
 * Both compare with a list in two directions, so a new find fails, and so does an entry that is no
 * longer found. Read supplies the source without comments and strings, and Names picks names out
 * of it with patterns that depend on how the code is laid out.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Solvane.Quorin.Core;
using Solvane.Quorin.Data;

namespace Client.Tests;

/// <summary>What the areas share doesn't know them, and what they remember goes with the player.</summary>
public sealed partial class HouseTests
{
    /// <summary>
    /// The source lies in a folder called client next to the content root, and has to be there when
    /// the tests run.
    /// </summary>
    private static readonly string client = Path.Combine(Path.GetDirectoryName(Resources.ContentRoot)!, "client");

    /// <summary>
    /// The keys are paths as Read returns them, relative to client and with forward slashes. The
    /// values give the reason to whoever reads the list; no test looks at them.
    /// </summary>
    private static readonly Dictionary<string, string> exceptions = new()
    {
        ["core/Context/ApplicationContext.cs"] = "keeps what areas want to find again while the game runs",
        ["core/Player/UserModel.cs"] = "is made of the parts that areas keep about the player",
        ["core/Data/Jobs/JobCaches.cs"] = "has each job as it is without a player",
        ["ui/Hub/Parts/Footer.cs"] = "has a button for each main area",
        ["ui/Hub/Presenters/FooterPresenter.cs"] = "has a button for each main area",
        ["ui/Hub/Presenters/HeaderPresenter.cs"] = "leads to the player's profile and to the jewel shop",
        ["ui/Objects/AccessoryObject.cs"] = "opens its own popup",
        ["ui/Objects/CharacterObject.cs"] = "opens its own popup",
        ["ui/Objects/Currency.cs"] = "leads to where there is more of it",
        ["ui/Objects/Materials.cs"] = "open their own popups",
        ["ui/Objects/SolvaneObjectIconPresenter.cs"] = "shows companions in the frame of their rank",
    };

    /// <summary>What these hold begins anew with each player or run, or is the server's and the same for all players.</summary>
    private static readonly Type[] forgetful = [typeof(OfPlayer<>), typeof(OncePerRun<>), typeof(TableIndex<,>), typeof(TableDigest<>)];

    /// <summary>The program's own parts, what it has loaded, and what belongs to the computer.</summary>
    private static readonly string[] withoutPlayer =
    [
        "AsyncSpriteCache.asyncSpriteCacheRefs",
        "AudioReferences.sheets",
        "BackgroundSetter.setters",
        "BattleField.current",
        "CampAnimationHelper.sharedSettings",
        "CampCommonScene.instance",
        "CampNotificationManager.Current",
        "CommonPartEventBroker.Instance",
        "EnemyMessageConditionMasterCache.ByMessageConditionId",
        "GuildModel.guild",
        "HandleErrorInvoker.underWay",
        "Header.Instance",
        "IconResources.caches",
        "LessonNight.night",
        "LoadingDisplay.Loaded",
        "MainButton.Hits",
        "MiniHeader.Instance",
        "MyChatInfo.Instance",
        "NewsPicture.drawings",
        "PlaceholderMember.Instance",
        "QuestFinalizer.Current",
        "ScreenShot.Folder",
        "SkeletonObjectBuilder.cachedData",
        "SolvaneAudioResource.assets",
        "SpectacleMasterCache.cache",
        "TargetLineEffectEmitter.IsProhibitionPeriod",
        "TermEnumExtensions.marks",
        "UnauthenticatedErrorPopup.HasUnauthenticatedError",
    ];

    /// <summary>Another player may arrive on the same computer. Single values in core and ui are nearly all the program's own, so only what collects is looked at there.</summary>
    [Fact]
    public void No_static_of_an_area_and_no_static_collection_outlives_a_player()
    {
        // Only bare names are kept, without their type. A static of the same name in another class
        // is therefore reported too, even if it doesn't start empty.
        var emptyAtFirst = Read("areas", "battle", "core", "ui").SelectMany(static file => Names(file.Text, EmptyCollections())).ToHashSet();
        // A static is found if its name is among those that start empty, or if it belongs to an
        // area and can be assigned or holds state. Constants and holders that forget are passed
        // over. The field behind a property is called <Current>k__BackingField; split at the angle
        // brackets, its second part is the property's name, so the list can say
        // QuestFinalizer.Current.
        var found = (from type in typeof(ApplicationContext).Assembly.GetTypes()
                     where !type.Name.Contains('<')
                     let isOfArea = type.Namespace?.Contains(".Areas.", StringComparison.Ordinal) == true
                     from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                     where !field.IsLiteral && !IsForgetful(field.FieldType) && !field.Name.StartsWith("<>", StringComparison.Ordinal)
                     let name = field.Name.Split('<', '>') switch { [_, var property, ..] => property, _ => field.Name }
                     where emptyAtFirst.Contains(name) || (isOfArea && (!field.IsInitOnly || HoldsState(field.FieldType)))
                     select $"{type.Name}.{name}").ToArray();
        var forgotten = string.Join('\n', found.Except(withoutPlayer));
        Assert.True(forgotten.Length == 0, $"{forgotten}\nThese would outlive a player. Keep them in an {nameof(OfPlayer<>)}; only what is the same for all players goes into {nameof(withoutPlayer)}.");
        // An entry whose static has been removed, renamed or moved into a forgetful holder has to
        // leave the list as well.
        Assert.Empty(withoutPlayer.Except(found));
    }

    [Fact]
    public void Core_and_ui_name_no_type_of_an_area()
    {
        var shared = Read("core", "ui");
        // The search goes by name alone. A name that core or ui also declares, even as a nested
        // type, is left out because a use of it couldn't be told from a use of the area's type.
        var areaTypes = Read("areas", "battle").SelectMany(static file => Names(file.Text, Types()))
            .Except(shared.SelectMany(static file => Names(file.Text, AllTypes())))
            .ToHashSet();
        // Header.Show may call a static of the type Header or a method on a property called
        // Header. Names that the file has as members are therefore taken out of the static uses,
        // but not out of the uses that can only mean a type.
        var strangers = from file in shared
                        let members = Names(file.Text, Members())
                        let names = Names(file.Text, TypeUses()).Concat(Names(file.Text, StaticUses()).Except(members)).Where(areaTypes.Contains)
                        where names.Any()
                        select (file.Path, Names: string.Join(", ", names.Distinct()));
        // The names found are kept beside each path, so a failure shows which types a file must
        // let go of.
        var found = strangers.ToDictionary(static file => file.Path, static file => file.Names);
        Assert.DoesNotContain(found, static file => !exceptions.ContainsKey(file.Key));
        Assert.Empty(exceptions.Keys.Except(found.Keys));
    }

    /// <summary>Whether an object of the game itself remembers something, though the field that holds it can't be assigned.</summary>
    private static bool HoldsState(Type type) => IsCell(type)
        || (type.Assembly == typeof(ApplicationContext).Assembly && type.IsClass && FieldsOf(type).Any(static field => !field.IsInitOnly || IsCell(field.FieldType)));

    /// <summary>
    /// Climbs through the base types, so a class derived from OfPlayer&lt;T&gt; is as forgetful as
    /// the holder itself. The climb ends with null above object.
    /// </summary>
    private static bool IsForgetful(Type? type) => type is not null && ((type.IsGenericType && forgetful.Contains(type.GetGenericTypeDefinition())) || IsForgetful(type.BaseType));

    /// <summary>
    /// Goes by the type's name, so ReactiveProperty&lt;int&gt; and its interfaces count alike. Such
    /// a cell can change its value even in a readonly field.
    /// </summary>
    private static bool IsCell(Type type) => type.Name.Contains("Reactive", StringComparison.Ordinal) || type.Name.Contains("Subject", StringComparison.Ordinal);

    /// <summary>Without the parameters of constructors, which could be assigned but aren't.</summary>
    private static IEnumerable<FieldInfo> FieldsOf(Type? type) => type is null ? [] : type
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        .Where(static field => !field.Name.EndsWith(">P", StringComparison.Ordinal))
        .Concat(FieldsOf(type.BaseType));

    /// <summary>
    /// Comments and strings are cut out first, so a type that is merely mentioned in them isn't
    /// taken for a use. Backslashes are replaced to make the paths equal on every system.
    /// </summary>
    private static (string Path, string Text)[] Read(params string[] rooms) =>
    [
        .. from room in rooms
           from path in Directory.EnumerateFiles(Path.Combine(client, room), "*.cs", SearchOption.AllDirectories)
           select (Path.GetRelativePath(client, path).Replace('\\', '/'), CommentsAndTexts().Replace(File.ReadAllText(path), "")),
    ];

    private static IEnumerable<string> Names(string text, Regex places) => places.Matches(text).Select(static match => match.Groups["name"].Value);

    /// <summary>
    /// Whichever begins first is cut: in "a//b" the string is taken whole, so its slashes don't
    /// swallow the rest of the line.
    /// </summary>
    [GeneratedRegex(@"//.*|""(\\.|[^""\\\n])*""")]
    private static partial Regex CommentsAndTexts();

    /// <summary>
    /// Fits a generic static field or get-only property set to [] or to a new object with empty
    /// parentheses at the end. "static readonly List&lt;int&gt; open = [];" gives open; a
    /// collection that starts with contents isn't matched.
    /// </summary>
    [GeneratedRegex(@"static (?:readonly )?\w+<.*> (?<name>\w+)(?: \{ get; \})? = (?:\[\]|new.*\(\));")]
    private static partial Regex EmptyCollections();

    /// <summary>
    /// Only declarations that begin a line count, which leaves nested types out.
    /// </summary>
    [GeneratedRegex(@"^(?:\w+ )*(?:class|struct|record|enum|interface) (?<name>(?!struct)\w+)", RegexOptions.Multiline)]
    private static partial Regex Types();

    /// <summary>
    /// Finds nested types too. Without the lookahead, "record struct Point" would give struct as
    /// the name instead of Point.
    /// </summary>
    [GeneratedRegex(@"\b(?:class|struct|record|enum|interface) (?<name>(?!struct)\w+)")]
    private static partial Regex AllTypes();

    /// <summary>
    /// Needs at least four spaces and a type before the name: "    public Header Header { get; }"
    /// gives Header. More deeply indented lines fit as well, so local variables are among the
    /// names.
    /// </summary>
    [GeneratedRegex(@"^    .*[\w>?\]] (?<name>\w+)(?: =>| \{| =|;)", RegexOptions.Multiline)]
    private static partial Regex Members();

    /// <summary>
    /// Three places where a type can stand: after new, is or as; first between angle brackets; and
    /// before another name, as in "Footer footer", with marks such as ? or ] allowed between. A
    /// word after a dot doesn't count in the last. All three fill the same group, so Names needn't
    /// know which one fitted.
    /// </summary>
    [GeneratedRegex(@"\b(?:new|is|as) (?<name>[A-Z]\w*)|<(?<name>[A-Z]\w*)[>,]|(?<![.\w])(?<name>[A-Z]\w*)[?>\])]* [A-Za-z]")]
    private static partial Regex TypeUses();

    /// <summary>These look the same as uses of a property.</summary>
    [GeneratedRegex(@"(?<![.\w])(?<name>[A-Z]\w*)\.[A-Z]")]
    private static partial Regex StaticUses();
}
