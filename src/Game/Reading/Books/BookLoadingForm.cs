/// <summary>The screen on which a chapter loads. Scripts fill it.</summary>
public class BookLoadingForm : BaseUIForm;
