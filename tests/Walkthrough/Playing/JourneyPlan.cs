using System.Reflection;

namespace Walkthrough;

/// <summary>Who sets out.</summary>
internal enum Traveller
{
    /// <summary>Nobody yet: the journey begins at the first logo of a fresh device.</summary>
    Stranger,

    /// <summary>Just past the tutorial, on the home screen.</summary>
    Beginner,

    /// <summary>In the middle of the game with full boxes, on the home screen.</summary>
    Veteran,
}

/// <summary>Marks a method of a class of <see cref="Journeys"/>. With arguments it can stand several times, and each is a journey.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class JourneyAttribute(Traveller traveller = Traveller.Veteran, params object[] arguments) : Attribute
{
    public Traveller Traveller => traveller;

    public object[] Arguments => arguments;

    /// <summary>The local time at which it begins.</summary>
    public string At { get; init; } = "2026-03-14 20:00";

    /// <summary>Whether it begins early and in a process of its own, because it takes long or measures the process.</summary>
    public bool IsAlone { get; init; }
}

/// <summary>A journey that can be played.</summary>
internal sealed record JourneyPlan(MethodInfo Method, JourneyAttribute Mark)
{
    /// <summary>The longest first.</summary>
    public static IEnumerable<JourneyPlan> All =>
        from type in typeof(Journeys).Assembly.GetTypes()
        from method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        from mark in method.GetCustomAttributes<JourneyAttribute>()
        orderby mark.Traveller != Traveller.Stranger, !mark.IsAlone, mark.Traveller, type.Name
        select new JourneyPlan(method, mark);

    /// <summary>How many like this one process plays. Long stages would leave processors idle at the end.</summary>
    public int StageLength => Mark.IsAlone ? 1 : Mark.Traveller == Traveller.Stranger ? 3 : 10;

    public string Name => string.Join('.', [Method.DeclaringType!.Name.Replace(nameof(Journeys), ""), Method.Name, .. Mark.Arguments]);

    /// <summary>Plays it in this process, and tells whether nothing went wrong.</summary>
    public bool Play(string folder) => PlayedGame.Play(folder, diary => new(diary, DateTime.Parse(Mark.At, System.Globalization.CultureInfo.InvariantCulture)), game =>
    {
        var journeys = (Journeys)Activator.CreateInstance(Method.DeclaringType!)!;
        journeys.SetOut(game, Mark.Traveller);
        Method.Invoke(journeys, BindingFlags.DoNotWrapExceptions, null, Mark.Arguments, null);
    });
}
