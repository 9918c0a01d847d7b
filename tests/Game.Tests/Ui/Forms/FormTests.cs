/*
 * Checks how CUIManager orders, hides, closes and pools forms, and how it picks the top form and
 * the one to go back to. A test usually opens forms, steps, and then compares Listed, the forms'
 * flags or what a Witness was told. Some checks come before a step on purpose, to tell what takes
 * effect at once from what waits for the frame. Several tests change the set of forms or
 * components from inside a callback, which the manager has to withstand while it is still at work.
 */
using Hushery.Engine;
using UGUI;

namespace Hushery.Game.Tests.Ui.Forms;

public class FormTests : FormTest
{
    [Fact]
    public void AFormOpenedAgainLiesOnTopAndTakesInput()
    {
        CUIForm a = Open("A"), b = Open("B"), c = Open("C", "");
        Step();
        // Without again, the open form is returned and keeps its place at the bottom.
        Assert.Same(a, Open("A"));
        Step();
        Assert.Equal("A B C", Listed);

        Assert.Same(a, Open("A", again: true));
        Step();
        Assert.Equal("B C A", Listed);
        Assert.Same(a, Manager.GetTopForm(false));
        // C was opened without m_isModal='false'. It takes input itself and shuts off B beneath
        // it, while A, now above C, stays free.
        Assert.Equal((true, false, true), (a.graphicRaycaster!.Enabled, b.graphicRaycaster!.Enabled, c.graphicRaycaster!.Enabled));
    }

    [Fact]
    public void AFormThatIsNoSingletonStaysWhereItIs()
    {
        Open("A", "m_isSingleton='false'");
        Open("B");
        // With a singleton the same calls would give "B A", as in the test above.
        Open("A", again: true);
        Step();
        Assert.Equal("A B", Listed);
    }

    /// <summary>
    /// B counts as the top when isDeaf and isException are equal: a listening form without the
    /// exception, or a deaf one with it. Otherwise the search goes on to A. GetTopForm(true) looks
    /// at neither and returns B in all four cases.
    /// </summary>
    [Theory]
    [InlineData(false, false, "B")]
    [InlineData(false, true, "A")]
    [InlineData(true, false, "A")]
    [InlineData(true, true, "B")]
    public void AnExceptionTurnsRoundWhetherAFormCountsAsTheTop(bool isDeaf, bool isException, string top)
    {
        Open("A");
        var upper = Open("B", $"m_isExceptionOfRaycastSorting='{isException}'");
        Step();
        upper.graphicRaycaster!.Enabled = !isDeaf;
        Assert.Equal((top, "B"), (Manager.GetTopForm(false)!.m_formPath, Manager.GetTopForm(true)!.m_formPath));
    }

    [Fact]
    public void AHiddenCoverHidesNothing()
    {
        CUIForm below = Open("A"), cover = Open("Cover", "m_hideUnderForms='true'");
        Step();
        // The step before has let the cover hide A. Once the cover itself is hidden, the next step
        // has to lift that again.
        cover.Hide((int)enFormHideFlag.HideByCustom, true);
        Step();
        Assert.False(below.IsHided());
    }

    /// <summary>
    /// The expected values fit 3000 plus ten for each place in the opening order: 2 gives 3020.
    /// Without the camera 10000 is added, which gives 13020. An order of 150 gives 3500 and not
    /// 4500, so a long row of openings doesn't push a form out of its range.
    /// </summary>
    [Theory]
    [InlineData(2, true, 3020)]
    [InlineData(2, false, 13020)]
    [InlineData(150, true, 3500)]
    public void TheSortingOrderFollowsPriorityAndOpening(int openOrder, bool camera, int expected)
    {
        var form = Open("A", camera: camera);
        form.SetDisplayOrder(openOrder);
        Assert.Equal((expected, expected), (form.GetSortingOrder(), form.canvas!.SortingOrder));
    }

    [Fact]
    public void AChangedPriorityOrdersTheFormsAnew()
    {
        var a = Open("A");
        Open("B");
        Step();
        // Priority outweighs the order of opening: B was opened later, yet it ends up beneath A.
        a.SetPriority(enFormPriority.Priority5);
        Step();
        Assert.Equal("B A", Listed);
    }

    [Fact]
    public void AClosedFormComesBackFromThePool()
    {
        var closed = new List<string?>();
        EventRouter.Instance.AddEventHandler<string?>(UIEventID.UI_FORM_CLOSED, closed.Add);
        var form = Open("Shelf", pooled: true);
        var witness = form.SceneObject.Get<Witness>()!;
        Step();
        Manager.CloseForm("Shelf");
        // The second call must change nothing: the event is expected once, and the extra step
        // below gives a repeated one time to show up.
        Manager.CloseForm("Shelf");
        // A form that is closing is no longer found, although its event waits for the next step.
        Assert.Null(Manager.GetForm("Shelf"));
        Assert.Empty(closed);
        Step();
        Step();
        Assert.Equal(["Shelf"], closed);
        // In the pool the object lives on with its canvas switched off.
        Assert.False(form.canvas!.Enabled);

        // The pool is searched without regard to case, and the form takes the spelling of the new
        // opening, as Listed shows below.
        Assert.Same(form, Open("SHELF"));
        Step();
        // One "init" for two openings: the object was used again. Going to the pool tells close
        // and then hide, coming back tells open and then appear.
        Assert.Equal("init open close hide open appear", witness.Told);
        Assert.Equal((true, "SHELF"), (form.canvas.Enabled, Listed));

        Manager.CloseForm(form);
        Step();
        // The step before has put the form into the pool; the step after this call completes its
        // destruction.
        Manager.ClearFormPool();
        Step();
        Assert.False(form.SceneObject.Exists());
    }

    [Fact]
    public void AFormThatNothingHidesIsGoneWhenItCloses()
    {
        // Asking for the pool has no effect here: a form that can't be hidden can't wait out of
        // sight, so closing destroys it.
        var form = Open("Kept", "m_alwaysKeepVisible='true'", pooled: true);
        Step();
        form.Close();
        Step();
        Assert.False(form.Exists());
    }

    [Fact]
    public void OneFormOfAGroupStaysOpen()
    {
        Open("A", "m_group='3'");
        // B pushes out A, which has the same group. C, opened without a group, leaves B alone.
        Open("B", "m_group='3'");
        Open("C");
        Step();
        Assert.Equal("B C", Listed);
    }

    [Fact]
    public void AFormShowsWhenNothingHidesItAnyMore()
    {
        var form = Open("A");
        var kept = Open("Kept", "m_isModal='false' m_alwaysKeepVisible='true'");
        Open("Cover", "m_hideUnderForms='true'");
        Step();
        Assert.Equal((true, false), (form.IsHided(), kept.IsHided()));

        // The form now has two reasons to be hidden, the cover and this flag. Closing the cover
        // takes away its own, so the form stays hidden until Appear clears the other.
        form.Hide((int)enFormHideFlag.HideByCustom, true);
        Manager.CloseForm("Cover");
        Step();
        Step();
        Assert.True(form.IsHided());
        form.Appear((int)enFormHideFlag.HideByCustom, true);
        // Two reasons still give one "hide", and "appear" comes when the last of them is gone.
        Assert.Equal("init open hide appear", form.SceneObject.Get<Witness>()!.Told);
    }

    [Fact]
    public void ACoverStaysWhenWhatItHidesClosesTheRest()
    {
        Open("A");
        // Closes A and B from inside B's hiding, so the list of forms changes while the manager is
        // hiding what lies under Cover. It must not end up hiding Cover itself.
        Open("B").SceneObject.Get<Witness>()!.WhenHidden = () => Manager.CloseAllForm(["Cover"], true, false);
        var cover = Open("Cover", "m_hideUnderForms='true'");
        Step();
        Assert.Equal((false, "Cover"), (cover.IsHided(), Listed));
    }

    [Fact]
    public void EveryComponentHearsOfAHidingWhoeverLeavesAndComes()
    {
        Give("A", "<Object layer='UI'> <Canvas/> <CUIForm/> <Object> <Witness/> </Object> <Object> <Witness/> </Object> <Object> <Witness/> </Object> </Object>");
        var form = Open("A");
        var witnesses = new List<Witness>();
        form.SceneObject.GetAllBelow(witnesses);
        // Takes out the first two witnesses and adds a new one in the middle of the round. With a
        // plain index the third would slip into a place already passed; it and the newcomer must
        // hear of the hiding all the same.
        witnesses[1].WhenHidden = () =>
        {
            witnesses[0].UnInitialize();
            witnesses[1].UnInitialize();
            witnesses.Add(new SceneObject("New", form.Transform).AddComponent<Witness>());
        };
        form.Hide((int)enFormHideFlag.HideByCustom, true);
        Assert.All(witnesses, witness => Assert.EndsWith("hide", witness.Told));
        // Three from the template and one added: the callback ran, and ran once.
        Assert.Equal(4, witnesses.Count);
    }

    [Fact]
    public void ClosingEverythingLeavesTheLoadingFormInSight()
    {
        var loading = Manager.OpenForm(UIFormName.LoadingForm, false, true, false)!;
        Open("Cover", "m_hideUnderForms='true' m_priority='Priority6'");
        Open("Lasting", "m_isAlwaysExit='true' m_isModal='false'");
        Step();
        Assert.True(loading.IsHided());

        // Passing null excepts no path. Lasting stays through m_isAlwaysExit and the loading form
        // stays as well; with Cover gone it must be visible and take input again.
        Manager.CloseAllForm(null, true, false);
        Step();
        Assert.Equal((false, true, "Lasting " + UIFormName.LoadingForm), (loading.IsHided(), loading.graphicRaycaster!.Enabled, Listed));
    }

    [Fact]
    public void WhoHearsOfACloseMayCloseEverything()
    {
        var closed = new List<string?>();
        // Closes the other forms while the manager is still announcing that B has closed. Each
        // path must be announced once, neither lost nor repeated.
        EventRouter.Instance.AddEventHandler<string?>(UIEventID.UI_FORM_CLOSED, path =>
        {
            closed.Add(path);
            Manager.CloseAllForm(null, true, false);
        });
        CUIForm[] forms = [Open("A", pooled: true), Open("B", pooled: true), Open("C")];
        Step();
        Manager.CloseForm("B");
        Step();
        // Sorted first, because the order in which the forms report isn't part of the rule.
        Assert.Equal(["A", "B", "C"], closed.Order());
        Assert.Equal("", Listed);

        // Each waits in the pool once: a second opening while the first closes needs a new form.
        Assert.Same(forms[0], Open("A"));
        Manager.CloseForm("A");
        Assert.NotSame(forms[0], Open("A"));
        // C was opened without the pool, so closing destroyed it.
        Assert.False(forms[2].Exists());
    }

    [Fact]
    public void BackGoesToTheNextOpenForm()
    {
        Open("Page", "uistyle='TwoUI'");
        Open("Under", "uistyle='PopWindowUI'");
        var upper = Open("Upper", "uistyle='PopWindowUI'");
        // Opened last, but with the style None it is passed over when looking for the form to go
        // back to.
        Open("Notice", "uistyle='None'");
        Step();
        Assert.Same(upper, Manager.GetBackUIForm());
        upper.Close();
        // No step lies between: a form that is closing stops counting at once.
        Assert.Equal("Under", Manager.GetBackUIForm()?.m_formPath);

        // Drops Under although it is still open; Page, with the style TwoUI, remains.
        Manager.ClearBackUIForm();
        Assert.Equal("Page", Manager.GetBackUIForm()?.m_formPath);
        Manager.CloseAllForm(null, true, false);
        Assert.Null(Manager.GetBackUIForm());
    }

    [Fact]
    public void AScreenHearsMessagesWhileItIsOpen()
    {
        var heard = new List<string>();
        var form = Open("A", pooled: true);
        var screen = form.SceneObject.Get<Witness>()!;
        screen.addMessageListener("gain", _ => heard.Add("replaced"));
        // A second listener for the same message takes the place of the first, so "replaced" must
        // not be heard.
        screen.addMessageListener("gain", _ => heard.Add("open"));
        EventDispatcher.Dispatch("gain", null);
        // Listeners added while the form is open end with this call, before any step.
        form.Close();
        EventDispatcher.Dispatch("gain", null);
        Assert.Equal(["open"], heard);

        // What is added between two openings serves them all, until the screen is gone.
        Step();
        screen.addMessageListener("gain", _ => heard.Add("lasting"));
        Open("A");
        // The form is closed again before the message goes out. A listener added during an opening
        // would be silent now, but this one still answers.
        form.Close();
        EventDispatcher.Dispatch("gain", null);
        Assert.Equal(["open", "lasting"], heard);
        Step();
        // Clearing the pool ends the lasting listener at once; the message right after it goes
        // unheard.
        Manager.ClearFormPool();
        EventDispatcher.Dispatch("gain", null);
        Assert.Equal(["open", "lasting"], heard);
    }

    /// <summary>
    /// Opening reaches components on inactive objects, unlike the update passes, which leave them
    /// out.
    /// </summary>
    [Fact]
    public void ComponentsOnInactiveObjectsTakePart()
    {
        Give("A", "<Object layer='UI'> <Canvas/> <CUIForm/> <Object active='false'> <Witness/> </Object> </Object>");
        Assert.Equal("init open", Open("A").SceneObject.GetBelow<Witness>()!.Told);
    }

    [Fact]
    public void ComponentsMayTakeOthersOut()
    {
        // The Sweeper destroys the two objects before its own while the form tells its components
        // of the opening. Last moves from fourth place to second and must still get its "open".
        Give("A", """
            <Object layer="UI"> <Canvas/> <CUIForm/>
              <Object> <Witness/> </Object> <Object> <Witness/> </Object> <Object> <Sweeper/> </Object> <Object name="Last"> <Witness/> </Object>
            </Object>
            """);
        Assert.Equal("init open", Open("A").Transform.FindChild("Last")!.SceneObject.Get<Witness>()!.Told);
    }

    /// <summary>
    /// "missing" has no template at all; "plain" loads but has no CUIForm.
    /// </summary>
    [Theory]
    [InlineData("missing")]
    [InlineData("plain")]
    public void WithoutAFormNothingIsOpened(string path)
    {
        Give("plain", "<Object name='plain' layer='UI'> <Canvas/> </Object>");
        Assert.Null(Manager.OpenForm(path, false, true, false));
        Assert.Equal((false, 0), (Manager.HasForm(), Manager.GetFormOpenOrder(1)));
        // The copy made of "plain" must not be left in the scene once the opening has failed.
        Assert.Null(SceneObject.Find("plain(Clone)"));
    }
}

/// <summary>Destroys the objects before its own when the form opens.</summary>
public class Sweeper : CUIComponent
{
    public override void OnOpen()
    {
        // DestroyNow takes the child out at once, so the next one moves to index 0 until that is
        // the sweeper's own object. The object needs a parent.
        while (Transform.Parent!.GetChild(0) != Transform)
            Transform.Parent.GetChild(0).SceneObject.DestroyNow();
    }
}
