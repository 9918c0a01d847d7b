namespace Trelvan.SDK.Modules.Payment;

public static class TrelvanCurrency
{
    /// <summary>The names are the keys of a card's price table.</summary>
    public enum Currency
    {
        USD, RMB, EUR, TWD, BRL, MXN, THB, RUB, JPY, KRW, IDR, VND, AED, QAR, EGP, INR, SGD, CAD, GBP, AUD, MOP, PHP, COP, MYR, TRY, SAR, CZK,
    }

    public static string GetDisplayName(Currency currency) => currency == Currency.TWD ? "NT$" : currency.ToString();
}
