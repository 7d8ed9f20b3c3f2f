/*
 * Tests a property that tells its value to subscribers and skips equal assignments, and a subject
 * that remembers how it ended. Record turns what a subscriber hears into text, with the values
 * separated by spaces and then "end" or the name of the exception, and the tests compare that
 * text.
 */
using Talmet.Quorin.Reactive;

namespace Foundation.Tests;

public sealed class PropertyAndSubjectTests
{
    [Fact]
    public void A_property_starts_with_the_default_value_and_skips_equal_ones()
    {
        var property = new NonThreadSafeReactivePropertySlim<int?>();
        Assert.Equal((true, "(null)"), (property.HasValue, property.ToString()));

        var heard = property.Record();
        property.Value = null;
        property.Value = 3;
        property.Value = 3;
        property.SetValueAndForceNotify(3);
        // The leading space follows the initial null, which is written as nothing. Assigning null
        // and the second 3 is skipped as equal, while SetValueAndForceNotify tells the 3 again.
        Assert.Equal(" 3 3", heard.ToString());
        Assert.Equal("3", property.ToString());
    }

    [Fact]
    public void A_value_that_a_subclass_refuses_changes_nothing()
    {
        var property = new Positive(1);
        var heard = property.Record();
        Assert.Throws<ArgumentException>(() => property.Value = -1);
        Assert.Throws<ArgumentException>(() => property.SetValueAndForceNotify(-1));
        Assert.Throws<ArgumentException>(() => new Positive(-1));
        Assert.Equal((1, "1"), (property.Value, heard.ToString()));
        Assert.Equal("observer", Assert.Throws<ArgumentNullException>(() => property.SubscribeAndForget(null!)).ParamName);
    }

    [Fact]
    public void A_subject_tells_late_observers_how_it_ended()
    {
        var failed = new NonThreadSafeSubject<int>();
        failed.OnNext(1);
        var heard = failed.Record();
        failed.OnNext(2);
        failed.OnError(new FormatException());
        // The error has ended the subject, so this completion and the value after it are ignored
        // without an exception.
        failed.OnCompleted();
        failed.OnNext(3);
        Assert.Equal("2 FormatException", heard.ToString());
        Assert.Equal("FormatException", failed.Record().ToString());

        var completed = new NonThreadSafeSubject<int>();
        completed.OnCompleted();
        completed.OnError(new FormatException());
        Assert.Equal("end", completed.Record().ToString());
    }

    [Fact]
    public void A_disposed_subject_refuses_everything()
    {
        var subject = new NonThreadSafeSubject<int>();
        var heard = subject.Record();
        subject.Dispose();
        subject.Dispose();
        Assert.Throws<ObjectDisposedException>(() => subject.OnNext(1));
        Assert.Throws<ObjectDisposedException>(subject.OnCompleted);
        Assert.Throws<ObjectDisposedException>(() => subject.OnError(new FormatException()));
        Assert.Throws<ObjectDisposedException>(() => subject.Subscribe(new Listener<int>(_ => { })));
        // Disposing drops the observers without telling them an end.
        Assert.Equal("", heard.ToString());
    }

    private sealed class Positive(int value) : NonThreadSafeReactivePropertySlim<int>(value)
    {
        /// <summary>
        /// The check comes before base.SetValue, so a refused value is neither stored nor told. The
        /// base constructor comes through here too, which is why new Positive(-1) throws, so the
        /// override must not rely on anything the subclass sets up later.
        /// </summary>
        protected override void SetValue(int value) => base.SetValue(value > 0 ? value : throw new ArgumentException("not positive"));
    }
}
